/** What a child may look like in the app; the faces are those of the stories. */
export const girlsFaces = ['girl', 'rabbit', 'moq', 'fox', 'monkey', 'jim'] as const
export const boysFaces = ['jim', 'fox', 'moq', 'monkey', 'rabbit', 'girl'] as const

/** Short English names that are easy to say, and no word of the curriculum. */
export const girlsNames = [
  ...['Lily', 'Emma', 'Anna', 'Mia', 'Lucy', 'Amy', 'Grace', 'Ruby', 'Alice', 'Zoe', 'Ella', 'Chloe', 'Sophie'],
  ...['Olivia', 'Ivy', 'Nora', 'Hannah', 'Molly', 'Lisa', 'Eva', 'Julia', 'Sarah', 'Jane', 'Kate', 'Tina', 'Vicky'],
]
export const boysNames = [
  ...['Tom', 'Jack', 'Leo', 'Ben', 'Sam', 'Max', 'Oscar', 'Henry', 'Lucas', 'Eric', 'Noah', 'Liam', 'Adam', 'Alex'],
  ...['David', 'Daniel', 'Ethan', 'Felix', 'Harry', 'James', 'Kevin', 'Luke', 'Oliver', 'Peter', 'Ryan', 'Toby'],
]
