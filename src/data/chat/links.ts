import { TRIGGEREVENTTYPE } from '../types/TriggerEventType'

const { common, clubCommonTigger, teamCommonTigger, itemCommonTigger } = TRIGGEREVENTTYPE
const { checkPlayerCommonTigger, checkPlayerEquipCommonTigger } = TRIGGEREVENTTYPE

/** A link in a rich text, of the kind that chat and notices carry. */
export function commonLink(eventType: number, text: string, ...params: number[]) {
  const [first = 0, second = 0, third = 0, fourth = 0] = params
  return `{${[common, eventType, 0, text, first, second, third, fourth].join('$')}}`
}

/** To join a guild or a team, and to look at an item or a player. */
const playersLinks = [
  clubCommonTigger,
  teamCommonTigger,
  itemCommonTigger,
  checkPlayerCommonTigger,
  checkPlayerEquipCommonTigger,
]
const otherLink = new RegExp(`\\{(?=\\d)(?!${common}\\$(?:${playersLinks.join('|')})(?:\\$[^$}]*){6}\\})`, 'g')

/**
 * What another player has typed, fit for a rich text: one line, and of its links only those that players may send. An
 * invisible joiner keeps the others from being read as links.
 */
export const playerText = (typed: string) => typed.replace(/[\r\n]+/g, ' ').replace(otherLink, '{\u2060')

/** A player's name, fit to stand within a link. */
export const nameInLink = (name: string) => name.replace(/[{}$]/g, '')
