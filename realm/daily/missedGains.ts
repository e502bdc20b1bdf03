import { escortOffer } from '../../src/data/activity/escortRules'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { DAILYTYPE } from '../../src/data/types/DailyType'
import { TASKTYPE } from '../../src/data/types/TaskType'
import { expOfWolves } from '../copy/ExpVisit'
import { expOfTrial } from '../copy/TrialVisit'
import type { Reward } from '../mail/sendMail'
import { itemNamed } from '../named'
import type { Role } from '../Role'
import { victoryOf } from '../war/results'
import { lostTimeOf, offlineExp } from './lostTime'

type Gains = (role: Role) => { exp: number; copper?: number; chivalry?: number }

const taskGains =
  (type: number): Gains =>
  ({ realm, level }) => ({ exp: realm.templates.playerLevelTemplateList.getInfo(level)?.getExpByTaskType(type) ?? 0 })

const gainsFrom: Partial<Record<number, Gains>> = {
  [DAILYTYPE.tasks]: taskGains(TASKTYPE.DAILYTASK),
  [DAILYTYPE.clubTasks]: taskGains(TASKTYPE.CLUBTASK),
  [DAILYTYPE.arena]: victoryOf,
  [DAILYTYPE.escort]: ({ realm, level }) => escortOffer(realm.templates, 0, level),
  [DAILYTYPE.offline]: (role) => ({ exp: offlineExp(role, lostTimeOf(role).minutes) }),
}
/** Experience from dungeons, apart from their awards. */
const dungeonExp: Partial<Record<number, (role: Role) => number>> = {
  [COPYTYPE.COPY_EXP]: expOfWolves,
  [COPYTYPE.COPY_SHILIAN]: expOfTrial,
}

/** Returns what the role would have got for doing a daily activity once. */
export function missedGains(role: Role, dailyId: number): readonly Reward[] {
  const { copyTemplateList, dailyTemplateList, itemTemplateList } = role.realm.templates
  const { expItemId, copperItemId } = itemTemplateList
  const dungeon = dailyTemplateList.records.get(dailyId)?.dup_id ?? 0
  const stages = copyTemplateList.getItem(dungeon)?.missions ?? []
  const stage = stages.findLast((stage) => (stage.getNeedLevel() ?? 0) <= role.level)
  const { exp = dungeonExp[dungeon]?.(role) ?? 0, copper = 0, chivalry = 0 } = gainsFrom[dailyId]?.(role) ?? {}
  const rewards = [
    { templateId: expItemId, count: exp },
    ...(stage?.rewardItems ?? []),
    { templateId: copperItemId, count: copper },
    { templateId: itemNamed(role.realm, '侠义值'), count: chivalry },
  ]
  const counts = new Map<number, number>()
  for (const { templateId, count } of rewards) counts.set(templateId, (counts.get(templateId) ?? 0) + count)
  return [...counts].flatMap(([templateId, count]) => (count > 0 ? { templateId, count } : []))
}
