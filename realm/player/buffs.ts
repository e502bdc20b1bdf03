import { BuffsAnswer } from '../../src/net/player/playerMessages'
import type { Role } from '../Role'

interface Buff {
  id: number
  /** In seconds. 0 = permanent. */
  endTime: number
  level: number
}

const sources: ((role: Role) => readonly Buff[])[] = []

/**
 * Registers a function that returns the buffs a role currently has from a feature. Call `sendBuffs` when they change.
 */
export function onBuffs(source: (role: Role) => readonly Buff[]) {
  sources.push(source)
}

export function sendBuffs(role: Role) {
  role.player?.send(BuffsAnswer, { buffs: sources.flatMap((source) => source(role)) })
}
