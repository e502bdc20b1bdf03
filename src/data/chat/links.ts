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
/** Invisible; parts what a rich text would read together, and is not shown. */
export const GUARD = '\u2060'
/** Letters, with room for links and a voice that was written down. A rich text of many faces would hold up the game. */
const LONGEST = 400

const otherLink = new RegExp(`\\{(?=\\d)(?!${common}\\$(?:${playersLinks.join('|')})(?:\\$[^$}]*){6}\\})`, 'g')

/** What another player has typed, fit for a rich text: a line, and of its links only those that players may send. */
export const playerText = (typed: string) =>
  typed
    .slice(0, LONGEST)
    .replace(/[\r\n]+/g, ' ')
    .replace(otherLink, `{${GUARD}`)

/** A player's name, fit to stand within a link. */
export const nameInLink = (name: string) => name.replace(/[{}$]/g, '')
