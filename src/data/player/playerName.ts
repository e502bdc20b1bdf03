import { mapped, text } from '../../core/kinds'

const LONGEST_NAME = 32

/** The name of a role or a guild. Always a single short line, even if the server sends something else. */
export const playerName = mapped(
  text,
  (name) => name.replace(/[\p{Cc}\p{Zl}\p{Zp}]+/gu, ' ').slice(0, LONGEST_NAME),
  (name: string) => name,
)

export const NO_CLUB = '无'
/** The guild in a list of players. Players without a guild get the text 无. */
export const clubName = mapped(
  playerName,
  (name) => name || NO_CLUB,
  (name: string) => (name === NO_CLUB ? '' : name),
)
