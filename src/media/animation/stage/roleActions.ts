/** What a role with this skin plays for an action: its own way first, then everybody's, and at worst it stands. */
export function roleActions(skin: string, action: string): [own: string, plain: string, stand: string] {
  const own = `${skin}/${action}`
  return [own, own.replaceAll(`_${skin}`, '').replaceAll(skin, 'normal'), 'normal/stand']
}
