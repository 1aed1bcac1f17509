export const isPhoneNumber = (text: string) => /^1[3-9]\d{9}$/.test(text)

/** The phone number in what a parent types, pastes or has filled in: "+86 138-0013 8000" is 13800138000. */
export function phoneIn(text: string): string {
  return text
    .replaceAll(/\D/g, '')
    .replace(/^(00)?86(?=1)/, '')
    .slice(0, 11)
}

/** A phone number in groups, as it is read out: 138 0013 8000. */
export const phoneInGroups = (phone: string) => phone.replace(/^(.{3})(.{1,4})(.*)$/, '$1 $2 $3').trim()

/** The SMS code in a text, also where a whole message was pasted. */
export function codeIn(text: string): string {
  return /(?<!\d)\d{6}(?!\d)/.exec(text)?.[0] ?? text.replaceAll(/\D/g, '').slice(0, 6)
}

export const isCode = (text: string) => /^\d{6}$/.test(text)

/** How long a parent waits until a code can be asked for again. */
export const pauseSeconds = 60

/** The seconds that are left of the pause. It also passes while the tablet sleeps, whatever its clock shows then. */
export const pauseLeft = (secondsLeft: number, passedMs: number): number =>
  Math.max(0, Math.min(secondsLeft - 1, pauseSeconds - Math.floor(passedMs / 1000)))
