import { BuffsAnswer } from '../../src/net/player/playerMessages'
import type { Role } from '../Role'

interface Buff {
  id: number
  /** Second at which it ends; 0 for one that stays. */
  endTime: number
  level: number
}

const sources: ((role: Role) => readonly Buff[])[] = []

/** A feature tells which buffs a role has from it just now, and calls `tellBuffs` when that changes. */
export function onBuffs(source: (role: Role) => readonly Buff[]) {
  sources.push(source)
}

export function tellBuffs(role: Role) {
  role.player?.send(BuffsAnswer, { buffs: sources.flatMap((source) => source(role)) })
}
