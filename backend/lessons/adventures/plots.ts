/** What an adventure has besides its course. */
export interface Plot {
  /** What Jim says of the place that he calls from. */
  here: string
  /**
   * The three words that the child meets, finds and is asked about: the ids of words that nobody can mistake, each with
   * what Jim calls out.
   */
  words: Record<string, string>
  /** For courses whose words are numbers: the id of the thing to count. */
  counts?: string
  /** Each sentence pattern as a little talk: what it is about, and what the two say. */
  talks: readonly [Talk, Talk]
  /** Who begins the talks, and who answers; Lily and Moq by default. */
  cast?: readonly [string, string]
  /** What the child says to Jim at the end. */
  say: string
}

export interface Talk {
  /** What the talk is about: a word's id, several things of a kind, or one thing on another. */
  about: string | [word: string, count: number] | [word: string, on: string]
  lines: readonly [asks: string, answers: string]
}

const talk = (about: Talk['about'], ...lines: [string, string]): Talk => ({ about, lines })

const atRiver = "I'm at the river!"
const inGarden = "I'm in the garden!"
const onFarm = "I'm on the farm!"
const inRoom = "I'm in my room!"
const atHome = "I'm at home!"
const inKitchen = "I'm in the kitchen!"
const inPark = "I'm in the park!"
const atSchool = "I'm at school!"
const atNight = 'Look! The moon!'

/** The plots by the ids of their courses. */
export const plots: Record<string, Plot> = {
  'course-01-1': {
    here: atRiver,
    words: { hello: 'Hello!', otter: "It's an otter!", boy: "It's a boy!" },
    talks: [talk('otter', "Hello! I'm Moq.", 'Hello, Moq!'), talk('boy', 'Are you Jim?', "No! I'm Lily!")],
    cast: ['moq', 'lily'],
    say: 'Are you Jim?',
  },
  'course-01-2': {
    here: inGarden,
    words: { red: "It's red!", blue: "It's blue!", yellow: "It's yellow!" },
    talks: [talk('red', "Look! It's red.", 'Yes! Red!'), talk('blue', 'Is it blue?', "Yes! It's blue!")],
    say: "It's yellow.",
  },
  'course-01-3': {
    here: atNight,
    words: { one: 'One!', two: 'Two!', three: 'Three!' },
    counts: 'star',
    talks: [
      talk(['star', 3], 'One, two, three!', 'Three stars!'),
      talk(['star', 4], 'I see four stars.', 'Yes! Four stars!'),
    ],
    say: 'I see four stars.',
  },
  'course-01-4': {
    here: onFarm,
    words: { cat: "It's a cat!", dog: "It's a dog!", duck: "It's a duck!" },
    talks: [talk('cat', 'Is it a duck?', "No! It's a cat."), talk('dog', 'Is it a dog?', "Yes! It's a dog!")],
    say: "It's a cat.",
  },
  'course-01-5': {
    here: inGarden,
    words: { apple: "It's an apple!", banana: "It's a banana!", pear: "It's a pear!" },
    talks: [talk(['apple', 2], 'I like apples.', 'Me, too!'), talk('pear', 'Do you like pears?', 'Yes! I like pears!')],
    cast: ['joe', 'lily'],
    say: 'I like apples.',
  },
  'course-01-6': {
    here: inRoom,
    words: { ball: "It's a ball!", car: "It's a car!", robot: "It's a robot!" },
    talks: [talk('ball', 'This is my ball.', 'I like your ball!'), talk('robot', 'I have a robot.', 'Hello, robot!')],
    cast: ['joe', 'moq'],
    say: 'I have a robot.',
  },
  'course-02-1': {
    here: atHome,
    words: { mum: "It's Mum!", dad: "It's Dad!", baby: "It's a baby!" },
    talks: [talk('mum', 'This is my mum.', 'Hello, Mum!'), talk('baby', "Who's this?", "It's a baby!")],
    say: 'This is my mum.',
  },
  'course-02-2': {
    here: atHome,
    words: { eye: "It's an eye!", nose: "It's a nose!", hand: "It's a hand!" },
    talks: [talk('nose', 'Touch your nose.', 'My nose! Here!'), talk(['eye', 2], 'I have two eyes.', 'Me, too!')],
    say: 'Touch your nose.',
  },
  'course-02-3': {
    here: onFarm,
    words: { cow: "It's a cow!", pig: "It's a pig!", horse: "It's a horse!" },
    talks: [
      talk('cow', 'What does the cow say?', 'The cow says moo.'),
      talk('pig', 'What does the pig say?', 'The pig says oink!'),
    ],
    say: 'The cow says moo.',
  },
  'course-02-4': {
    here: onFarm,
    words: { seven: 'Seven!', ten: 'Ten!', egg: "It's an egg!" },
    counts: 'egg',
    talks: [talk(['egg', 7], 'How many eggs?', 'Seven eggs!'), talk(['egg', 10], 'Ten eggs!', 'Ten? Wow!')],
    cast: ['moq', 'hen'],
    say: 'How many eggs?',
  },
  'course-02-5': {
    here: inKitchen,
    words: { milk: "It's milk!", bread: "It's bread!", cake: "It's a cake!" },
    talks: [
      talk('milk', 'I want some milk, please.', 'Here you are.'),
      talk('bread', 'Some bread, please!', 'Here you are.'),
    ],
    say: 'I want some milk, please.',
  },
  'course-02-6': {
    here: inPark,
    words: { run: 'I can run!', jump: 'I can jump!', fly: 'I can fly!' },
    talks: [talk('jump', 'I can jump.', 'Me, too!'), talk('fly', 'Can you fly?', 'Yes! Look! I can fly!')],
    cast: ['dot', 'moq'],
    say: 'I can jump.',
  },
  'course-03-1': {
    here: atSchool,
    words: { bag: "It's a bag!", book: "It's a book!", pen: "It's a pen!" },
    talks: [
      talk('book', "What's in your bag?", "There's a book!"),
      talk('pen', "There's a pen in my bag.", 'I have a pen, too!'),
    ],
    cast: ['miss-lin', 'moq'],
    say: "What's in your bag?",
  },
  'course-03-2': {
    here: inPark,
    words: { sun: "It's the sun!", cloud: "It's a cloud!", umbrella: "It's an umbrella!" },
    talks: [talk('rain', "How's the weather?", 'Oh no! Rain!'), talk('sun', "It's sunny.", "Yes! Let's go!")],
    say: "It's sunny.",
  },
  'course-03-3': {
    here: atHome,
    words: { hat: "It's a hat!", dress: "It's a dress!", socks: "They're socks!" },
    talks: [
      talk('hat', 'Put on your hat.', 'My hat! Thank you!'),
      talk('socks', 'Where are my socks?', 'Here you are!'),
    ],
    say: 'Put on your hat.',
  },
  'course-03-4': {
    here: atHome,
    words: { happy: "I'm happy!", sad: "I'm sad!", tired: "I'm tired!" },
    talks: [talk('happy', 'Are you sad?', "No! I'm happy!"), talk('hungry', "I'm hungry.", 'Me, too!')],
    say: "I'm hungry.",
  },
  'course-03-5': {
    here: "I'm at the zoo!",
    words: { lion: "It's a lion!", elephant: "It's an elephant!", panda: "It's a panda!" },
    talks: [
      talk('lion', 'I can see a lion.', 'Me, too!'),
      talk('elephant', 'It has a long nose.', "It's an elephant!"),
    ],
    cast: ['lily', 'joe'],
    say: 'I can see a lion.',
  },
  'course-03-6': {
    here: "I'm in the forest!",
    words: { big: "It's big!", snake: "It's a snake!", mouse: "It's a mouse!" },
    talks: [
      talk('elephant', "It's big.", "Yes! It's very big!"),
      talk('tail', 'My tail is long.', 'My tail is short.'),
    ],
    cast: ['moq', 'dot'],
    say: "It's big.",
  },
  'course-04-1': {
    here: atHome,
    words: { bed: "It's a bed!", chair: "It's a chair!", door: "It's a door!" },
    talks: [talk('door', 'Come in!', 'Thank you!'), talk('bed', "Where's the bed?", 'Look! Here!')],
    say: "Where's the bed?",
  },
  'course-04-2': {
    here: "I'm in the street!",
    words: { bus: "It's a bus!", plane: "It's a plane!", boat: "It's a boat!" },
    talks: [talk('bus', "Let's go by bus.", "OK! Let's go!"), talk('bike', 'I can ride a bike.', 'Me, too!')],
    say: "Let's go by bus.",
  },
  'course-04-3': {
    here: inKitchen,
    words: { carrot: "It's a carrot!", tomato: "It's a tomato!", corn: "It's corn!" },
    talks: [
      talk('carrot', 'Do you like carrots?', 'Yes! I like carrots!'),
      talk('onion', "I don't like onions.", 'OK! No onions!'),
    ],
    cast: ['lily', 'dot'],
    say: "I don't like onions.",
  },
  'course-04-4': {
    here: atNight,
    words: { moon: "It's the moon!", owl: "It's an owl!", sleep: "Shh! Let's sleep!" },
    talks: [
      talk('moon', 'Good night, Moq.', 'Good night, Lily.'),
      talk('owl', "I can't sleep.", 'Close your eyes. Good night!'),
    ],
    say: 'Good night, Moq.',
  },
  'course-04-5': {
    here: "I'm under the sea!",
    words: { crab: "It's a crab!", dolphin: "It's a dolphin!", octopus: "It's an octopus!" },
    talks: [talk('crab', "What's this?", "It's a crab."), talk(['dolphin', 3], 'What are these?', "They're dolphins.")],
    say: "It's a crab.",
  },
  'course-04-6': {
    here: inRoom,
    words: { basket: "It's a basket!", tree: "It's a tree!", under: "It's under the table!" },
    talks: [
      talk('under', 'Is it under the bed?', "No. It's under the table!"),
      talk(['hat', 'chair'], "Where's my hat?", "It's on the chair."),
    ],
    say: "It's on the chair.",
  },
  'course-05-1': {
    here: "I'm on the stage!",
    words: { sing: 'I can sing!', draw: 'I can draw!', cook: 'I can cook!' },
    talks: [
      talk('song', 'What can you do?', 'I can sing!'),
      talk('sing', 'I can sing a song.', 'A song! Yes, please!'),
    ],
    cast: ['miss-lin', 'lily'],
    say: 'I can sing a song.',
  },
  'course-05-2': {
    here: atHome,
    words: { present: "It's a present!", candle: "It's a candle!", balloon: "It's a balloon!" },
    talks: [
      talk('birthday', 'Happy birthday!', 'Thank you!'),
      talk('present', 'This is for you.', 'For me? Thank you!'),
    ],
    cast: ['lily', 'joe'],
    say: 'Happy birthday!',
  },
  'course-05-3': {
    here: inGarden,
    words: { flower: "It's a flower!", bee: "It's a bee!", leaf: "It's a leaf!" },
    talks: [
      talk(['bee', 2], 'There are two bees.', 'Two bees! Hello!'),
      talk(['snail', 3], 'How many snails are there?', 'There are three snails!'),
    ],
    say: 'There are two bees.',
  },
  'course-05-4': {
    here: atSchool,
    words: { circle: "It's a circle!", triangle: "It's a triangle!", heart: "It's a heart!" },
    talks: [
      talk('circle', 'Draw a big circle.', 'A big circle! Here!'),
      talk(['triangle', 2], 'Now draw two small triangles.', 'One, two! Here!'),
    ],
    cast: ['miss-lin', 'lily'],
    say: 'Draw a big circle.',
  },
  'course-05-5': {
    here: inKitchen,
    words: { pizza: "It's a pizza!", 'ice-cream': "It's ice cream!", noodles: "They're noodles!" },
    talks: [
      talk('noodles', 'What do you want for lunch?', 'Noodles, please!'),
      talk('soup', 'Can I have some soup, please?', 'Here you are!'),
    ],
    say: 'Can I have some soup, please?',
  },
  'course-05-6': {
    here: inRoom,
    words: { clock: "It's a clock!", 'get-up': 'Get up!', wash: 'Wash your hands!' },
    talks: [
      talk('get-up', 'I get up in the morning.', 'Me, too!'),
      talk('school', "It's time for school.", "OK! Let's go!"),
    ],
    say: "It's time for school.",
  },
}
