// The other forms in which a word is met: "went" and "going" for "go", "feet" for "foot".

/** The forms that no rule makes. */
export const irregular = {
  have: 'has had', go: 'went gone', see: 'saw seen', eat: 'ate eaten', drink: 'drank', take: 'took taken', give: 'gave given', find: 'found', come: 'came',
  make: 'made', run: 'ran', say: 'said', tell: 'told', know: 'knew known', think: 'thought', buy: 'bought', bring: 'brought', sit: 'sat',
  stand: 'stood', sleep: 'slept asleep', swim: 'swam', fly: 'flew flown', sing: 'sang', draw: 'drew', write: 'wrote written', catch: 'caught',
  throw: 'threw', fall: 'fell fallen', wear: 'wore', get: 'got', leave: 'left', lose: 'lost', win: 'won', hide: 'hid hidden', hear: 'heard',
  speak: 'spoke', begin: 'began begun', grow: 'grew grown', dig: 'dug', steal: 'stole stolen', feel: 'felt', shine: 'shone', build: 'built',
  choose: 'chose', understand: 'understood', break: 'broke broken', forget: 'forgot forgotten', teach: 'taught', foot: 'feet', tooth: 'teeth', mouse: 'mice',
  leaf: 'leaves', knife: 'knives', ride: 'rode', pay: 'paid', sell: 'sold', wolf: 'wolves', feed: 'fed', send: 'sent', sink: 'sank', blow: 'blew',
  fight: 'fought', child: 'children', man: 'men', woman: 'women', snowman: 'snowmen', wind: 'wound', shelf: 'shelves', laugh: 'laughter', good: 'better best', friend: 'friendly',
}

/** How a word may go on when it changes: "swim" as "swimm", "baby" as "babi". */
export const stemsOf = word => [word, word.replace(/e$/, ''), word.replace(/y$/, 'i'), word + word.at(-1)]

const withS = word => [`${word}s`, /(s|x|z|ch|sh|o)$/.test(word) ? `${word}es` : word.replace(/y$/, 'ies')]
const withEndings = (word, ...endings) => stemsOf(word).flatMap(stem => endings.map(ending => stem + ending))
const likely = {
  'n.': withS,
  'v.': word => [...withS(word), ...withEndings(word, 'ing', ...(irregular[word] ? [] : ['ed']))],
  'adj.': word => withEndings(word, 'er', 'est'),
}

/**
 * Each word with its other forms that really stand in the texts, so that no "goed" comes in. Of a phrase, the word that
 * carries it changes: "getting up", "ice creams".
 * @param {{ en: string, pos: string }[]} words @param {string[]} texts
 */
export function formsInTexts(words, texts) {
  const all = ` ${texts.join(' ').toLowerCase().replaceAll(/[^a-z'-]+/g, ' ')} `
  return Object.fromEntries(words.map(({ en, pos }) => {
    const parts = en.toLowerCase().split(' ')
    const at = pos === 'n.' ? parts.length - 1 : 0
    const forms = [...(likely[pos === 'phr.' ? 'v.' : pos]?.(parts[at]) ?? []), ...(irregular[parts[at]]?.split(' ') ?? [])]
    const whole = forms.map(form => parts.with(at, form).join(' '))
    return [en, [...new Set(whole)].filter(form => form !== en && all.includes(` ${form} `))]
  }))
}
