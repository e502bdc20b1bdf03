import type { SkillTemplateInfo } from '../../src/data/tables/SkillTemplateInfo'
import { AngerAnswer } from '../../src/net/player/playerMessages'
import { keepForRoles, type Role } from '../Role'
import { onArrive } from './onArrive'

/** The highest cost of any skill. */
const MAX_ANGER = 100
/** Milliseconds. Requests may arrive closer together than they were sent. */
const TOLERANCE = 500

const skillStateOf = keepForRoles(() => ({
  anger: 0,
  /** When each skill is ready, in milliseconds. */
  readyAt: new Map<number, number>(),
}))

export function gainAnger(role: Role, amount: number) {
  const state = skillStateOf(role)
  const anger = Math.min(MAX_ANGER, state.anger + amount)
  if (anger === state.anger) return
  state.anger = anger
  role.player?.send(AngerAnswer, { anger })
}
onArrive(({ role, player }) => player?.send(AngerAnswer, { anger: skillStateOf(role).anger }))

/** Returns when the skill was last used, in milliseconds. 0 = it is ready. */
export function lastUseOf(role: Role, { templateId, cd }: SkillTemplateInfo) {
  const ready = skillStateOf(role).readyAt.get(templateId) ?? 0
  return ready > role.realm.now() ? ready - cd : 0
}

/** Returns whether the role could use the skill. If not, it costs nothing. */
export function use(role: Role, { templateId, cd, angerCost }: SkillTemplateInfo) {
  const { anger, readyAt } = skillStateOf(role)
  const now = role.realm.now()
  const ready = readyAt.get(templateId) ?? 0
  if (anger < angerCost || now + TOLERANCE < ready) return false
  readyAt.set(templateId, Math.max(ready, now) + cd)
  gainAnger(role, -angerCost)
  return true
}
