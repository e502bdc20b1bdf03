import { TRIGGEREVENTTYPE } from '../types/TriggerEventType'

const { common, clubCommonTigger, teamCommonTigger, itemCommonTigger } = TRIGGEREVENTTYPE
const { checkPlayerCommonTigger, checkPlayerEquipCommonTigger } = TRIGGEREVENTTYPE

/** Creates a link for rich texts, in the format of chat lines and notices. */
export function commonLink(eventType: number, text: string, ...params: number[]) {
  const [first = 0, second = 0, third = 0, fourth = 0] = params
  return `{${[common, eventType, 0, text, first, second, third, fourth].join('$')}}`
}

/** Links that join a guild or team, or that show an item or player. */
const playersLinks = [
  clubCommonTigger,
  teamCommonTigger,
  itemCommonTigger,
  checkPlayerCommonTigger,
  checkPlayerEquipCommonTigger,
]
/** An invisible character. After an opening bracket, it stops rich text from parsing a link or a color. */
export const GUARD = '\u2060'
/** In characters. Long enough for links and voice lines. Longer texts full of faces would slow the game down. */
const LONGEST_LINE = 400

const otherLink = new RegExp(`\\{(?=\\d)(?!${common}\\$(?:${playersLinks.join('|')})(?:\\$[^$}]*){6}\\})`, 'g')

const colorMark = /\[(?=0x\w{6}\]|-\])/g

/** White space, and letters that look like it. A row of them could end a line, and imitate another speaker below. */
const blanks = /[\s\u115f\u1160\u2800\u3164\uffa0]+/g

/** Makes another player's text safe for rich text: a single line, and only with links that players may send. */
export const playerText = (typed: string) =>
  typed.slice(0, LONGEST_LINE).replace(blanks, ' ').replace(otherLink, `{${GUARD}`).replace(colorMark, `[${GUARD}`)

/** Makes a player's name safe for use in a link, even inside a colored text. */
export const nameInLink = (name: string) => name.replace(colorMark, '').replace(/[{}$]/g, '')
