import { Refusal } from '../http/endpoint'
import { type Card, cardById } from '../model/catalogue'

export function known(courseId: number): Card {
  const card = cardById(courseId)
  if (!card) throw new Refusal('没有这节课', 'COMM_ERR')
  return card
}
