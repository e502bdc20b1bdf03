import { MAX_STARS, SWEEP_PRICE, SWEEP_TICKET, UNLIMITED } from '../../src/data/copy/copyRules'
import type { CopyMissionTemplateInfo } from '../../src/data/tables/CopyMissionTemplateInfo'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { CopySweepAnswer, CopySweepRequest } from '../../src/net/copy/copyMessages'
import { bagOf } from '../bag/bagOf'
import { refuse } from '../chat/notices'
import { countDungeonForToday } from '../daily/liveness'
import type { Player } from '../Player'
import { reward } from '../player/rewards'
import type { Realm } from '../Realm'
import { copyCountOf, entriesLeft } from './counts'

/** Pays for a dungeon without a fight, if the player has won it with all stars. */
export function sweeping(realm: Realm) {
  realm.on(CopySweepRequest, sweep)
}

function sweep(player: Player, { copyId }: CopySweepRequest) {
  const { role } = player
  const copy = role.realm.templates.copyTemplateList.getItem(copyId)
  // Dungeons with unlimited entries cannot be swept, because every tap would pay.
  if (!copy || copy.freeCount >= UNLIMITED) return
  const count = copyCountOf(role, copyId)
  const best = copy.missions.findIndex(({ id }) => id === count.maxMissionId)
  if (best < 0 || count.maxMissionStar < MAX_STARS) return refuse(player, '三星通关之后才能扫荡')
  if (entriesLeft(role, copy) <= 0) return refuse(player, '今日扫荡次数已用完')
  const ticket = copy.missions[best]?.getTicket()
  const price = [[SWEEP_TICKET, SWEEP_PRICE], ...(ticket ? [[ticket, 1]] : [])]
  if (!bagOf(role).takeAll(price)) return refuse(player, `扫荡需要${SWEEP_PRICE}张扫荡符${ticket ? '和门票' : ''}`)
  count.enterCount++
  countDungeonForToday(player, copyId)
  // In the tower of manuals, players who climb by hand are paid for every floor.
  const items = sumAwards(copy.missions.slice(copyId === COPYTYPE.COPY_WYMS ? 0 : best, best + 1))
  reward(player, items)
  player.send(CopySweepAnswer, { copyId, items: items.map((item) => ({ ...item, unused: undefined })) })
}

function sumAwards(missions: readonly CopyMissionTemplateInfo[]) {
  const sums = new Map<number, number>()
  for (const { templateId, count } of missions.flatMap((mission) => mission.rewardItems)) {
    sums.set(templateId, (sums.get(templateId) ?? 0) + count)
  }
  return [...sums].map(([templateId, count]) => ({ templateId, count }))
}
