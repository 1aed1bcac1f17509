/**
 * What the synthesizer would say wrongly: it spells "Shh" letter by letter, makes "Oklahoma" of "OK", and "red" of what a
 * child is to read.
 */
const spellings: [RegExp, string][] = [
  [/\bI'm\b/g, 'Ime'],
  [/\bOK\b/g, 'okay'],
  [/\bPE\b/gi, 'P E'],
  [/\b(\d)(\d)(\d)\b/g, '$1 $2 $3'],
  // The synthesizer would say "Mundy", but "Sunday".
  [/\bMon(?=days?\b)/g, 'Mun'],
  [/\bTues(?=days?\b)/g, 'Tyooz'],
  [/\bWednes(?=days?\b)/g, 'Wenz'],
  [/\bThurs(?=days?\b)/g, 'Thurz '],
  [/\bFri(?=days?\b)/g, 'Fry '],
  [/\bSatur(?=days?\b)/g, 'Satter'],
  [/\bthirty\b/gi, 'therty'],
  [/\bzebra/gi, 'zebbra'],
  [/\bshh+\b/gi, 'shush'],
  [/\bhmm+\b/gi, 'hum'],
  [/\bmmm+\b/gi, 'um'],
  [/\bgrr+\b/gi, 'gur'],
  [/\bzzz+\b/gi, 'zuzz'],
  [/\bbaa\b/gi, 'bah'],
  [/\bisn't\b/gi, 'izzent'],
  [/\bhasn't\b/gi, 'hazzent'],
  [/\bhaven't\b/gi, 'havvent'],
  [/\bpractise(?=d|s)/gi, 'practisse'],
  [/\bpractise\b/gi, 'practiss'],
  [/\bmetre/gi, 'meter'],
  [/\bneighbour/gi, 'neighbor'],
  [/café/gi, 'cafe'],
  [/\breading\b/gi, 'reeding'],
  [/\bscarecrow\b/gi, 'skaircrow'],
  [/\bnutshell\b/gi, 'nut shell'],
  [/\bGreenbeard\b/g, 'Green beard'],
  [/\bspiciest\b/gi, 'spysiest'],
  [/\blives\b/gi, 'livs'],
  [/\bobject\b/gi, 'obbject'],
  [/\bclose\b(?! to)/gi, 'cloze'],
  [/\bexcuse(?= (?:me|us)\b)/gi, 'excuze'],
  [/\buse(?= as )/gi, 'yuze'],
  [/(?<=\b(?:don't|do you|should) )read\b|\bread(?= (?:to|in) )/gi, 'reed'],
  // A sentence that begins with "Read" tells the child what to do.
  [/\bRead\b/g, 'Reed'],
  [/\bLive\b/g, 'Liv'],
  // These are for a verb that stands alone.
  [/^(\W*)read(\W*)$/i, '$1reed$2'],
  [/^(\W*)use(\W*)$/i, '$1yuze$2'],
  [/^(\W*)collect(\W*)$/i, '$1collecht$2'],
]

/** The text as the synthesizer has to read it, to be heard as it is meant. */
export const asSaid = (text: string): string =>
  spellings.reduce((said, [wrong, right]) => said.replace(wrong, right), text)
