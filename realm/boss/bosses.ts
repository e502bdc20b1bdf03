import { BAGTYPE } from '../../src/data/bag/BagType'
import type { BossTemplateInfo } from '../../src/data/tables/BossTemplateInfo'
import {
  BossAttentAnswer,
  BossAttentRequest,
  BossDrop,
  BossDropsAnswer,
  BossDropsRequest,
  type BossKill,
  BossOwnersAnswer,
  BossOwnersRequest,
  BossStatusAnswer,
  BossTireAnswer,
} from '../../src/net/boss/bossMessages'
import { bagOf } from '../bag/bagOf'
import { keepForToday, tellEveryDay } from '../daily/days'
import { countForToday, DAILY } from '../daily/liveness'
import { anyNeighbour } from '../neighbours/neighbours'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { countForTasks } from '../task/tasks'
import { placeOf } from '../team/placeOf'

/** Milliseconds of a round of the fights. */
const ROUND = 5000
/** Rounds that players need to kill a boss, and after which a neighbour kills it. */
const FIGHT = 4
const PATIENCE = 24
/** Seconds until the first boss is back; the others take longer, one after the other. */
const ABSENCE = 60
const MOST_KILLS = 5
const MOST_DROPS = 50
const DROPS = 2
/** The items from this quality on are worth a mark. */
const RARE = 6
const MOST_TIRE = 3

interface Boss {
  template: BossTemplateInfo
  /** Seconds. */
  refreshTime: number
  kills: BossKill[]
  /** Rounds since it has come, and how many of the last ones had players in them. */
  rounds: number
  fought: number
}

export const huntsOf = keepForRoles(() => ({
  followed: new Set<number>(),
  /** Ids of all that were ever killed, in order. */
  killed: [] as number[],
}))

/** World bosses today. */
const tireOf = keepForToday(() => ({ count: 0 }))

/** Bosses come, are killed by whoever is on their map, and come again. */
export function bosses(realm: Realm) {
  const { bossTemplateList, itemTemplateList } = realm.templates
  const all = [...bossTemplateList.records.values()].map(
    (template): Boss => ({ template, refreshTime: realm.seconds, kills: [], rounds: 0, fought: 0 }),
  )
  const drops: BossDrop[] = []
  const playersOn = (mapId: number) => realm.playersInGame.filter(({ role }) => placeOf(role).mapId === mapId)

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
    const { mapId } = placeOf(player.role)
    const here = all.filter(({ template }) => template.mapID === mapId)
    const memberIds = playersOn(mapId).map(({ role }) => role.roleId)
    const leaderName = playersOn(mapId)[0]?.role.roleName ?? ''
    player.send(BossOwnersAnswer, {
      bosses: here.map(({ template }) => ({ bossId: template.bossID, leaderName, memberIds })),
    })
  })

  realm.every(ROUND, () => {
    for (const boss of all) if (boss.refreshTime <= realm.seconds) fight(boss)
  })
  /** Players who are tired cannot fight world bosses. */
  function fight(boss: Boss) {
    const isWorld = boss.template.bossType === bossTemplateList.TYPE_WORLD
    const fighters = playersOn(boss.template.mapID).filter(({ role }) => !isWorld || tireOf(role).count < MOST_TIRE)
    boss.rounds++
    boss.fought = fighters.length ? boss.fought + 1 : 0
    const killer = boss.fought >= FIGHT ? realm.pick(fighters)?.role : undefined
    const neighbour = boss.rounds >= PATIENCE ? anyNeighbour(realm)?.role : undefined
    const role = killer ?? neighbour
    if (role) fall(boss, role, isWorld)
  }

  function fall(boss: Boss, role: Role, isWorld: boolean) {
    const { roleId, roleName } = role
    const { bossID } = boss.template
    boss.kills = [{ roleId, roleName, time: realm.seconds }, ...boss.kills].slice(0, MOST_KILLS)
    boss.refreshTime = realm.seconds + ABSENCE * (all.indexOf(boss) + 1)
    boss.rounds = boss.fought = 0
    for (const player of realm.playersInGame) player.send(BossStatusAnswer, { bosses: [describe(boss)] })
    for (let i = 0; i < DROPS; i++) drop(boss, role)
    const player = role.player
    if (!player) return
    huntsOf(role).killed.push(bossID)
    if (isWorld) {
      tireOf(role).count++
      player.send(BossTireAnswer, tireOf(role))
      countForToday(player, DAILY.boss)
    }
    countForTasks(player, bossID)
    bagOf(role).tell(player)
  }

  function drop({ template }: Boss, role: Role) {
    const templateId = realm.pick(template.dropItems)?.templateId
    const quality = itemTemplateList.records.get(templateId ?? 0)?.quality
    const bag = bagOf(role)
    if (templateId === undefined || quality === undefined) return
    const isKept = role.player !== undefined && bag.room(BAGTYPE.main) > 0
    const item = isKept ? bag.put(templateId, { bagType: BAGTYPE.main }) : bag.make(templateId, {})
    const { roleId, serverId, roleName } = role
    drops.unshift(
      new BossDrop({
        date: realm.seconds,
        roleId,
        serverId,
        roleName,
        mapID: template.mapID,
        bossID: template.bossID,
        templateId,
        rollProperties: item.rollProperties,
        count: item.count,
        isRare: quality >= RARE,
      }),
    )
    drops.length = Math.min(drops.length, MOST_DROPS)
  }
}

const describe = ({ template, refreshTime, kills }: Boss) => ({ bossId: template.bossID, refreshTime, kills })
