import { MS } from '../../src/core/utils/times'
import { isFarAbove } from '../../src/data/boss/bossRules'
import {
  BossAttentAnswer,
  BossAttentRequest,
  BossDropsAnswer,
  BossDropsRequest,
  BossOwnersAnswer,
  BossOwnersRequest,
  BossStatusAnswer,
} from '../../src/net/boss/bossMessages'
import { NoticeValue } from '../../src/net/notice/noticeParam'
import { announce, NoticeKind } from '../chat/notices'
import { anyNeighbour } from '../neighbours/neighbours'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import { drop } from '../scene/drops'
import { payKill } from '../scene/payKill'
import { placeOf } from '../scene/placeOf'
import { NEEDED_RETURN_DELAY, needsTarget } from '../task/tasks'
import { teamOf } from '../team/Team'
import { Boss, type Rules } from './Boss'
import { bossLogOf, dropsOf, isTired, keepAway, recallKills, recordKill, tire } from './kills'

/** Seconds after which a neighbour kills a boss that no player attacks. */
const NEIGHBOUR_KILL_DELAY = 120

const rules: Rules = {
  mayFight: (boss, role) => !boss.isOfWorld || !isTired(role),
  onDeath: (boss, killer, body) => {
    payKill(killer, body.template)
    drop(killer, body, recordKill(boss, killer.role))
  },
}

/** Bosses appear, are killed by players or neighbours, and return. */
export function bosses(realm: Realm) {
  const { records } = realm.templates.bossTemplateList
  const all = [...records.values()].map((template, i) => new Boss(realm, template, rules, i + 1))
  recallKills(realm, all)
  realm.onEnter((player) => {
    player.send(BossStatusAnswer, { bosses: all.map(({ status }) => status) })
    sendFollowed(player)
  })
  tire(realm)
  realm.on(BossAttentRequest, (player, { bossId, isFollowed }) => {
    const { followed } = bossLogOf(player.role)
    if (isFollowed && records.has(bossId)) followed.add(bossId)
    else followed.delete(bossId)
    sendFollowed(player)
  })
  realm.on(BossDropsRequest, (player) => player.send(BossDropsAnswer, { drops: dropsOf(realm) }))
  realm.on(BossOwnersRequest, (player) => {
    const here = all.filter(({ template }) => template.mapID === placeOf(player.role).mapId)
    player.send(BossOwnersAnswer, { bosses: here.map(describeOwner) })
  })
  const strongest = findStrongest(all)
  realm.every(MS.second, () => {
    for (const boss of all) {
      if (boss.noticeReturn() && strongest.includes(boss)) announceBoss(boss)
      updateBoss(boss)
    }
  })
}

const sendFollowed = (player: Player) =>
  player.send(BossAttentAnswer, { bossIds: [...bossLogOf(player.role).followed] })

/** Returns the strongest bosses of each map. Each player can profit from one of them at most. */
const findStrongest = (all: readonly Boss[]) =>
  all.filter(({ level, template }) => {
    const rivals = all.filter((rival) => rival.template.mapID === template.mapID && rival.level > level)
    return rivals.every((rival) => isFarAbove(rival.level, level))
  })
/** Announces the boss to players whose level is right for it. */
function announceBoss({ realm, name, level, template }: Boss) {
  const place = realm.templates.mapTemplateList.getMapTemplate(template.mapID)?.name ?? ''
  const isMatch = ({ role }: Player) => role.level >= level && !isFarAbove(role.level, level)
  const [bossName, mapName] = [name, place].map((value) => ({ type: NoticeValue.text, value }))
  if (bossName && mapName) announce(realm.playersInGame.filter(isMatch), NoticeKind.bossBack, bossName, mapName)
}

/** Called every second. The boss stands on its map while players are there. */
function updateBoss(boss: Boss) {
  const { realm, template } = boss
  const visitors = realm.playersInGame.filter(({ role }) => placeOf(role).mapId === template.mapID)
  if (boss.noticeNewOpponent())
    for (const visitor of visitors) visitor.send(BossOwnersAnswer, { bosses: [describeOwner(boss)] })
  if (boss.age < -NEEDED_RETURN_DELAY && visitors.some(({ role }) => needsTarget(role, template.bossID))) {
    keepAway(boss, NEEDED_RETURN_DELAY)
  }
  const neighbour = anyNeighbour(realm)?.role
  if (visitors.length) boss.appear()
  else if (boss.age >= NEIGHBOUR_KILL_DELAY && neighbour) recordKill(boss, neighbour)
}

/** Returns the opponent of the boss with all teammates. */
function describeOwner({ template: { bossID: bossId }, opponent }: Boss) {
  const team = opponent && teamOf(opponent)
  const leader = team?.leader ?? opponent
  const members = team ? [...team.members.keys()] : opponent ? [opponent] : []
  return { bossId, leaderName: leader?.roleName ?? '', memberIds: members.map(({ roleId }) => roleId) }
}
