/**
 * The animations for a role's action, in the order in which they are looked for: the skin's own, the one of all skins,
 * and standing still.
 */
export function roleActions(skin: string, action: string): [own: string, plain: string, stand: string] {
  const own = `${skin}/${action}`
  return [own, own.replaceAll(`_${skin}`, '').replaceAll(skin, 'normal'), 'normal/stand']
}
