import {
  actor,
  block,
  clothesOf,
  disc,
  dressed,
  type PictureName,
  type Place,
  picture,
  place,
  places,
} from '../../design/art'
import type { Film } from '../../design/films/film'
import { contentOf, makeFilm } from '../../design/films/makeFilm'
import { drawn } from './making'
import type { Recipe } from './Shelf'

/** The shows of sample children, who tell what they like: girls and boys in turn. */
export const shows: [name: string, title: string, thing: PictureName, where: Place, first: string, second: string][] = [
  ['Mia', 'My cat', 'cat', 'home', 'I have a cat.', 'It has a long tail!'],
  ['Leo', 'I can jump!', 'soccer-ball', 'park', 'I can run, and I can jump.', 'Can you jump, too?'],
  ['Anna', 'My birthday', 'birthday-cake', 'home', "It's my birthday today.", 'Do you want some cake?'],
  ['Tom', 'A red kite', 'kite', 'park', "Look! It's my kite.", "It's red and yellow."],
  ['Coco', 'Yummy fruit', 'red-apple', 'kitchen', 'I like apples and pears.', 'Do you like apples?'],
  ['Ben', 'My bike', 'bicycle', 'street', 'I can ride a bike.', "Let's go to the park!"],
  ['Emma', 'My teddy bear', 'teddy-bear', 'bedroom', 'This is my teddy bear.', 'Good night, teddy bear!'],
  ['Jack', 'My dog', 'dog', 'garden', 'I have a dog.', 'My dog can run and jump.'],
  ['Ruby', 'I can sing', 'musical-notes', 'classroom', 'What can you do?', 'I can sing a song!'],
  ['Sam', 'My robot', 'robot', 'bedroom', 'This is my robot.', 'It can say hello!'],
  ['Zoe', 'In the garden', 'hibiscus', 'garden', 'I see a red flower.', 'There are two bees!'],
  ['Max', 'A big lion', 'lion', 'zoo', 'I can see a lion.', "It's big, and it's yellow."],
  ['Amy', 'My umbrella', 'umbrella', 'street', "How's the weather?", "It's rainy. I have an umbrella."],
  ['Oscar', 'By bus', 'bus', 'street', 'I go to school by bus.', 'The bus is big and red.'],
  ['Grace', 'My school bag', 'backpack', 'classroom', "What's in my bag?", "There's a book, and there's a pen."],
  ['Eric', 'At the sea', 'crab', 'beach', "What's this? It's a crab.", "It's small and red."],
  ['Alice', 'Milk, please!', 'glass-of-milk', 'kitchen', 'I want some milk, please.', 'Milk and bread. Yummy!'],
  ['Henry', 'On the farm', 'cow', 'farm', 'I see a cow on the farm.', 'The cow says moo!'],
  ['Lucy', 'My rabbit', 'rabbit', 'garden', 'My rabbit is white.', 'It has long ears.'],
  ['Lucas', 'Good night, moon', 'full-moon', 'night', 'I see the moon and four stars.', 'Good night, moon!'],
  ['Nina', 'For you', 'wrapped-gift', 'home', 'This is for you.', 'Happy birthday!'],
  ['Peter', 'My ball', 'volleyball', 'park', 'This is my ball.', 'Do you want to play with me?'],
  ['Ella', 'Noodles for lunch', 'steaming-bowl', 'kitchen', 'I want noodles for lunch.', 'I am hungry!'],
  ['Kevin', 'A snowman', 'snowman', 'snow', "It's cold and white today.", 'Look at my snowman!'],
]

const film = { width: 480, height: 800 }
const cover = { width: 482, height: 446 }
const grounds = ['#CFE8C2', '#FBE0A8', '#CDE6EE', '#E4DCC0', '#F9D2CB']

/** The recipe for a show's file. Each show is upright, like the page that plays it. */
export function showRecipe(file: string, kind: string): Recipe | undefined {
  const index = shows.findIndex(([name]) => name.toLowerCase() === file)
  const show = shows[index]
  if (!show) return undefined
  const isGirl = index % 2 === 0
  const clothes = clothesOf(isGirl ? 'girl' : 'jim', Math.floor(index / 2))
  const [name, , thing, where, first, second] = show
  if (kind === 'webp') {
    const { width, height } = cover
    const child = actor(isGirl ? 'girl' : 'jim', width * 0.42, height - 24, height * 0.76, { motion: 'speakHappy' })
    return drawn(
      width,
      height,
      block({ x: 0, y: 0, width, height }, grounds[index % grounds.length] ?? '#CFE8C2') +
        disc(width / 2, height * 0.52, height * 0.44, '#FFFFFF', 0.42) +
        block({ x: 0, y: height - 56, width, height: 56 }, '#DCA970') +
        picture(thing, width * 0.8, height - 96, 150) +
        dressed(child, clothes),
    )
  }
  const who = isGirl ? 'lily' : 'jim'
  const scale = film.height / 1242
  const wholeFilm: Film = {
    ...film,
    behind:
      place(film.width / 2 - 1104 * scale, 0, places[where](2208), { scale }) +
      picture(thing, film.width - 90, 625, 146),
    cast: [{ who, x: 200, feet: 684, height: 436, clothes }],
    clips: [
      {
        name: file,
        lines: [
          { who, say: `Hi! I'm ${name}.`, motion: 'speakHappy' },
          { who, say: first },
          { who, say: second, motion: 'cheer' },
        ],
      },
    ],
  }
  return { from: contentOf(wholeFilm), make: async () => Buffer.from((await makeFilm(wholeFilm)).mp4) }
}
