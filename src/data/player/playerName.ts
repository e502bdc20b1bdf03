import { mapped, text } from '../../core/kinds'

const LONGEST = 32

/** A name that some player has chosen, of a role or a guild: one short line, whatever a server lets through. */
export const playerName = mapped(
  text,
  (name) => name.replace(/[\p{Cc}\p{Zl}\p{Zp}]+/gu, ' ').slice(0, LONGEST),
  (name: string) => name,
)
