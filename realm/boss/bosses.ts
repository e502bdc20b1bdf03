import { MS } from '../../src/core/utils/times'
import { isFarAbove, MOST_TIRE } from '../../src/data/boss/bossRules'
import { DAILYTYPE } from '../../src/data/types/DailyType'
import {
  BossAttentAnswer,
  BossAttentRequest,
  BossDrop,
  BossDropsAnswer,
  BossDropsRequest,
  BossOwnersAnswer,
  BossOwnersRequest,
  BossStatusAnswer,
  BossTireAnswer,
} from '../../src/net/boss/bossMessages'
import { announce, linkTo, NoticeKind, PARAM } from '../chat/notices'
import { visitOf } from '../copy/Visit'
import { VoidVisit } from '../copy/VoidVisit'
import { keepForToday, tellEveryDay } from '../daily/days'
import { countForToday } from '../daily/liveness'
import { anyNeighbour, neighboursOf } from '../neighbours/neighbours'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { drop } from '../scene/drops'
import { payKill } from '../scene/payKill'
import { placeOf } from '../scene/placeOf'
import { needs, SHORT_ABSENCE } from '../task/tasks'
import { teamOf } from '../team/Team'
import { Boss, type Rules } from './Boss'

/** Seconds after which a neighbour kills a boss that no player attacks. */
const PATIENCE = 120
/** Seconds until the first boss returns. Each later boss takes this much longer. */
const ABSENCE = 60
const MOST_KILLS = 5
const MOST_DROPS = 50
/** Kills by neighbours before the server starts, `pace` seconds apart. */
const EARLIER = { kills: 8, pace: 400 }
const DROPS = 2
/** Items of this quality and above are marked. */
const RARE = 6

export const huntsOf = keepForRoles(() => ({
  followed: new Set<number>(),
  /** Ids of all bosses that the role has ever killed, in order. */
  killed: [] as number[],
}))

/** World bosses killed today. */
const tireOf = keepForToday(() => ({ count: 0 }))

/** Bosses appear, are killed by players or neighbours, and return. */
export function bosses(realm: Realm) {
  const { bossTemplateList, itemTemplateList, mapTemplateList, monsterTemplateList } = realm.templates
  const isWorld = ({ template }: Boss) => template.bossType === bossTemplateList.TYPE_WORLD
  const drops: BossDrop[] = []
  const rules: Rules = {
    isFor: (boss, role) => !isWorld(boss) || tireOf(role).count < MOST_TIRE,
    onFall: (boss, killer, body) => {
      payKill(killer, body.template)
      drop(killer, body, fall(boss, killer.role))
    },
  }
  const all = [...bossTemplateList.records.values()].map((template) => new Boss(realm, template, rules))

  const levelOf = ({ template }: Boss) => monsterTemplateList.getMonster(template.bossID)?.level ?? 0
  /** The strongest boss of each map. */
  const lords = all.filter((boss) =>
    all.every((other) => other.template.mapID !== boss.template.mapID || levelOf(other) <= levelOf(boss)),
  )
  /** Announces the boss to players whose level is right for it. */
  function tellOf(boss: Boss) {
    const { name = '' } = monsterTemplateList.getMonster(boss.template.bossID) ?? {}
    const place = mapTemplateList.getMapTemplate(boss.template.mapID)?.name ?? ''
    const isMatch = ({ role: { level } }: Player) => level >= levelOf(boss) && !isFarAbove(level, levelOf(boss))
    const [who, where] = [name, place].map((value) => ({ type: PARAM.text, value }))
    if (who && where) announce(realm.playersInGame.filter(isMatch), NoticeKind.lord, who, where)
  }

  for (const [i, boss] of all.slice(0, EARLIER.kills).entries()) {
    const heroes = neighboursOf(realm)
    const hero = heroes[i % heroes.length]?.role
    const { dropItems } = boss.template
    const thing = dropItems[i % dropItems.length]
    if (!hero || !thing) continue
    const time = realm.seconds - (i + 1) * EARLIER.pace
    boss.kills = [{ roleId: hero.roleId, roleName: hero.roleName, time }]
    drops.push(record(boss, hero, thing, time))
  }

  realm.onEnter((player) => {
    player.send(BossStatusAnswer, { bosses: all.map(describe) })
    player.send(BossAttentAnswer, { bossIds: [...huntsOf(player.role).followed] })
  })
  tellEveryDay(realm, (player) => player.send(BossTireAnswer, tireOf(player.role)))
  realm.on(BossAttentRequest, (player, { bossId, isFollowed }) => {
    const { followed } = huntsOf(player.role)
    if (isFollowed && bossTemplateList.getTemplate(bossId)) followed.add(bossId)
    else followed.delete(bossId)
    player.send(BossAttentAnswer, { bossIds: [...followed] })
  })
  realm.on(BossDropsRequest, (player) => player.send(BossDropsAnswer, { drops }))
  realm.on(BossOwnersRequest, (player) => {
    const here = all.filter(({ template }) => template.mapID === placeOf(player.role).mapId)
    player.send(BossOwnersAnswer, { bosses: here.map(describeOwner) })
  })

  realm.every(MS.second, () => {
    for (const boss of all) {
      const visitors = realm.playersInGame.filter(({ role }) => placeOf(role).mapId === boss.template.mapID)
      const neighbour = anyNeighbour(realm)?.role
      if (boss.hasTurned()) for (const one of visitors) one.send(BossOwnersAnswer, { bosses: [describeOwner(boss)] })
      if (boss.hasReturned() && lords.includes(boss)) tellOf(boss)
      if (boss.age < -SHORT_ABSENCE && visitors.some(({ role }) => needs(role, boss.template.bossID))) {
        stayAway(boss, SHORT_ABSENCE)
      }
      if (visitors.length) boss.appear()
      else if (boss.age >= PATIENCE && neighbour) fall(boss, neighbour)
    }
  })

  function stayAway(boss: Boss, seconds: number) {
    boss.refreshTime = realm.seconds + seconds
    for (const player of realm.playersInGame) player.send(BossStatusAnswer, { bosses: [describe(boss)] })
  }
  /** Records the kill and returns the drops. */
  function fall(boss: Boss, killer: Role) {
    const { roleId, roleName, player } = killer
    const { bossID, bossType, dropItems } = boss.template
    const { name = '', level = 0 } = monsterTemplateList.getMonster(bossID) ?? {}
    boss.kills = [{ roleId, roleName, time: realm.seconds }, ...boss.kills].slice(0, MOST_KILLS)
    stayAway(boss, ABSENCE * (all.indexOf(boss) + 1))
    const count = bossType !== bossTemplateList.TYPE_XWJD && isFarAbove(killer.level, level) ? 0 : DROPS
    const things = realm.draw(dropItems, count)
    drops.unshift(...things.map((thing) => record(boss, killer, thing)))
    drops.length = Math.min(drops.length, MOST_DROPS)
    if (!player) return things
    huntsOf(killer).killed.push(bossID)
    announce(realm.playersInGame, NoticeKind.boss, linkTo(killer), { type: PARAM.text, value: name })
    const visit = visitOf(killer)
    if (visit instanceof VoidVisit) visit.offend()
    if (isWorld(boss)) {
      tireOf(killer).count++
      player.send(BossTireAnswer, tireOf(killer))
      countForToday(player, DAILYTYPE.boss)
    }
    return things
  }
  function record(
    { template }: Boss,
    { roleId, serverId, roleName }: Role,
    { templateId, count }: Thing,
    date = realm.seconds,
  ) {
    const { mapID, bossID } = template
    const isRare = (itemTemplateList.records.get(templateId)?.quality ?? 0) >= RARE
    const found = { date, roleId, serverId, roleName, mapID, bossID }
    // The lines of the item are rolled when somebody picks it up.
    return new BossDrop({ ...found, templateId, rollProperties: [], count, isRare })
  }
}
type Thing = Boss['template']['dropItems'][0]

const describe = ({ template, refreshTime, kills }: Boss) => ({ bossId: template.bossID, refreshTime, kills })
/** Returns the opponent of the boss with all teammates. */
function describeOwner({ template: { bossID: bossId }, opponent }: Boss) {
  const team = opponent && teamOf(opponent)
  const leader = team?.leader ?? opponent
  const members = team ? [...team.members.keys()] : opponent ? [opponent] : []
  return { bossId, leaderName: leader?.roleName ?? '', memberIds: members.map(({ roleId }) => roleId) }
}
