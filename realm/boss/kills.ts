import { dropsFor, isFarAbove, MAX_TIRE } from '../../src/data/boss/bossRules'
import { DAILYTYPE } from '../../src/data/types/DailyType'
import { BossDrop, BossStatusAnswer, BossTireAnswer } from '../../src/net/boss/bossMessages'
import { NoticeValue } from '../../src/net/notice/noticeParam'
import { announce, linkTo, NoticeKind } from '../chat/notices'
import { visitOf } from '../copy/Visit'
import { VoidVisit } from '../copy/VoidVisit'
import { keepForToday, sendEveryDay } from '../daily/days'
import { countForToday } from '../daily/liveness'
import { keepFor } from '../keepFor'
import { neighboursOf } from '../neighbours/neighbours'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import type { Boss } from './Boss'

const MAX_KILLS = 5
const MAX_DROPS = 50
/** Kills by neighbours before the server starts, `pace` seconds apart. */
const EARLIER_KILLS = { kills: 8, pace: 400 }
const DROPS_PER_KILL = 2
/** Items of this quality and above are marked. */
const RARE = 6

type Thing = Boss['template']['dropItems'][0]

export const bossLogOf = keepForRoles(() => ({
  followed: new Set<number>(),
  /** Ids of all bosses that the role has ever killed, in order. */
  killed: [] as number[],
}))
/** The latest drops of all bosses, newest first. */
export const dropsOf = keepFor((_realm: Realm) => [] as BossDrop[])

/** World bosses killed today. A tired role cannot fight them until the next day. */
const tireOf = keepForToday(() => ({ count: 0 }))
export const isTired = (role: Role) => tireOf(role).count >= MAX_TIRE
export function tire(realm: Realm) {
  sendEveryDay(realm, sendTire)
}
const sendTire = (player: Player) => player.send(BossTireAnswer, tireOf(player.role))

/** Records some kills by neighbours, so that the lists are not empty when the first player arrives. */
export function recallKills(realm: Realm, bosses: readonly Boss[]) {
  const heroes = neighboursOf(realm)
  for (const [i, boss] of bosses.slice(0, EARLIER_KILLS.kills).entries()) {
    const hero = heroes[i % heroes.length]?.role
    if (!hero) continue
    const things = dropsFor(hero.career, boss.template, realm.templates.itemTemplateList)
    const thing = things[i % things.length]
    if (!thing) continue
    const time = realm.seconds - (i + 1) * EARLIER_KILLS.pace
    boss.kills = [{ roleId: hero.roleId, roleName: hero.roleName, time }]
    dropsOf(realm).push(describeDrop(boss, hero, thing, time))
  }
}

/** Records the kill and returns the drops. */
export function recordKill(boss: Boss, killer: Role) {
  const { realm, roleId, roleName, player } = killer
  boss.kills = [{ roleId, roleName, time: realm.seconds }, ...boss.kills].slice(0, MAX_KILLS)
  keepAway(boss, boss.absence)
  const isTooStrong = !boss.isInVoid && isFarAbove(killer.level, boss.level)
  const loot = dropsFor(killer.career, boss.template, realm.templates.itemTemplateList)
  const things = realm.draw(loot, isTooStrong ? 0 : DROPS_PER_KILL)
  const drops = dropsOf(realm)
  drops.unshift(...things.map((thing) => describeDrop(boss, killer, thing)))
  drops.splice(MAX_DROPS)
  if (player) countKill(player, boss)
  return things
}
export function keepAway(boss: Boss, seconds: number) {
  const { realm } = boss
  boss.refreshTime = realm.seconds + seconds
  for (const player of realm.playersInGame) player.send(BossStatusAnswer, { bosses: [boss.status] })
}
function countKill(player: Player, boss: Boss) {
  const { role } = player
  bossLogOf(role).killed.push(boss.template.bossID)
  announce(role.realm.playersInGame, NoticeKind.boss, linkTo(role), { type: NoticeValue.text, value: boss.name })
  const visit = visitOf(role)
  if (visit instanceof VoidVisit) visit.onBossKill()
  if (!boss.isOfWorld) return
  tireOf(role).count++
  sendTire(player)
  countForToday(player, DAILYTYPE.boss)
}

function describeDrop({ template, realm }: Boss, finder: Role, { templateId, count }: Thing, date = realm.seconds) {
  const { mapID, bossID } = template
  const { roleId, serverId, roleName } = finder
  const isRare = (realm.templates.itemTemplateList.records.get(templateId)?.quality ?? 0) >= RARE
  const found = { date, roleId, serverId, roleName, mapID, bossID }
  // The lines of the item are rolled when somebody picks it up.
  return new BossDrop({ ...found, templateId, rollProperties: [], count, isRare })
}
