import { mapped, text } from '../../core/kinds'

const LONGEST = 32

/** The name of a role or a guild, which players choose: always one short line, whatever a server lets through. */
export const playerName = mapped(
  text,
  (name) => name.replace(/[\p{Cc}\p{Zl}\p{Zp}]+/gu, ' ').slice(0, LONGEST),
  (name: string) => name,
)

export const NO_CLUB = '无'
/** The guild of somebody in a list of players, in which players without one get a word as well. */
export const clubName = mapped(
  playerName,
  (name) => name || NO_CLUB,
  (name: string) => (name === NO_CLUB ? '' : name),
)
