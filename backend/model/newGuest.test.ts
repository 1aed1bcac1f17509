import { expect, test } from 'vitest'
import type { Services } from '../services'
import { type Account, emptyDay, newAccount } from './account'
import { newGuest } from './newGuest'

test('where there are too many guests, those go who have learnt nothing; a child with a phone never does', () => {
  const children: Account[] = [newAccount(1, 1, { phone: '13800000001' }), newAccount(2, 2, { guestId: 'learns' })]
  // A day in the log is what keeps this guest: those with an empty log go first.
  children[1]!.log[1] = emptyDay()
  let guests = 0
  const accounts = {
    filter: (fits: (child: Account) => boolean) => children.filter(fits),
    remove: (child: Account) => children.splice(children.indexOf(child), 1),
    add(known: object) {
      const child = newAccount(3 + guests++, children.length, known)
      children.push(child)
      return child
    },
  }
  const services = { accounts, recordings: { forget() {} } } as unknown as Services
  for (let guest = 0; guest < 2100; guest++) newGuest(`${guest}`, services)
  expect(children.slice(0, 2).map(({ id }) => id)).toEqual([1, 2])
  // 2000 guests, the one who learns among them, and the child with a phone.
  expect(children).toHaveLength(2001)
})
