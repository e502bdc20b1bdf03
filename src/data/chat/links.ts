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
/** An invisible character. Put after a bracket, it keeps a rich text from reading a link or a colour. */
export const GUARD = '\u2060'
/** In letters; leaves room for links and for spoken lines. Longer texts full of faces would slow the game down. */
const LONGEST = 400

const otherLink = new RegExp(`\\{(?=\\d)(?!${common}\\$(?:${playersLinks.join('|')})(?:\\$[^$}]*){6}\\})`, 'g')

const colourMark = /\[(?=0x\w{6}\]|-\])/g

/** What another player has typed, fit for a rich text: a plain line, and of its links only those that players may send. */
export const playerText = (typed: string) =>
  typed
    .slice(0, LONGEST)
    .replace(/[\r\n]+/g, ' ')
    .replace(otherLink, `{${GUARD}`)
    .replace(colourMark, `[${GUARD}`)

/** A player's name, fit to stand within a link, which may lie within a coloured text. */
export const nameInLink = (name: string) => name.replace(colourMark, '').replace(/[{}$]/g, '')
