import { MS, SECONDS } from '../../src/core/utils/times'
import { DailyActivityInfo } from '../../src/data/daily/DailyActivityInfo'
import type { ItemTemplateInfo } from '../../src/data/tables/ItemTemplateInfo'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { ItemQuality } from '../../src/data/types/ColorType'
import { PK_LEVEL } from '../../src/data/world/attackRules'
import { OfflineRateAnswer, OfflineReportAnswer, OfflineTimeAnswer } from '../../src/net/daily/dailyMessages'
import { bagOf } from '../bag/bagOf'
import { onUse } from '../bag/itemUses'
import { refuse } from '../chat/notices'
import { anyNeighbour } from '../neighbours/neighbours'
import type { Player } from '../Player'
import { gainExp } from '../player/experience'
import { onRise } from '../player/onRise'
import { reward } from '../player/rewards'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { offlineRateOf } from '../rank/ranks'
import { piecesFor } from '../scene/loot'
import { onArrive } from '../scene/onArrive'
import { wordsForTime } from '../welfare/words'
import { lostTimeOf, offlineExp } from './lostTime'
import { sendRecoveries } from './recoveries'

/** How often an offline role finds a piece of equipment. */
const MINUTES_PER_PIECE = 30
/** How often somebody kills an offline role. */
const MINUTES_PER_DEATH = 1200
/** The chance of a piece of the quality that bosses drop. */
const FINE_PIECE_CHANCE = 0.2

const { maxOffLineTime } = new DailyActivityInfo()

const timeOf = keepForRoles(() => ({
  minutes: 240,
  leftAt: undefined as number | undefined,
  /** Shown on the first map, because the client closes all windows before that. */
  report: undefined as (() => void) | undefined,
}))
onArrive(({ role }) => {
  const time = timeOf(role)
  time.report?.()
  time.report = undefined
})

/** Offline roles keep fighting for as long as they have offline time. */
export function offline(realm: Realm) {
  realm.onEnter((player) => {
    const { role } = player
    timeOf(role).report = () => report(player)
    sendTime(player)
    sendRate(player)
    player.onLeave(() => {
      // A player who leaves before the first map has not seen the report yet, so the absence continues.
      if (!timeOf(role).report) timeOf(role).leftAt = realm.now()
    })
  })
  onUse(realm, CATEGORYTYPE.GUAJICARD, (player, { template, count }) => extend(player, template, count))
}
const sendTime = (player: Player) => player.send(OfflineTimeAnswer, { minutes: timeOf(player.role).minutes })
const sendRate = (player: Player) => player.send(OfflineRateAnswer, { offlinePer: offlineRateOf(player.role) })
onRise(sendRate)

/** Returns how many cards were used. */
function extend(player: Player, { effectParams: [minutes = 0] }: ItemTemplateInfo, count: number) {
  const time = timeOf(player.role)
  const missing = maxOffLineTime - time.minutes
  if (missing <= 0) return refuse(player, '离线挂机时间已满')
  const used = Math.min(count, Math.ceil(missing / minutes))
  time.minutes = Math.min(maxOffLineTime, time.minutes + minutes * used)
  sendTime(player)
  return used
}

/** Pays for the absence and shows what has happened. */
function report(player: Player) {
  const { role } = player
  const { realm, level: oldLevel } = role
  const time = timeOf(role)
  const away = Math.floor((realm.now() - (time.leftAt ?? realm.now())) / MS.minute)
  const reduceTime = Math.min(away, time.minutes)
  if (reduceTime < 1) return
  time.minutes -= reduceTime
  sendTime(player)
  const pieces = findPieces(role, reduceTime)
  const countOf = (quality: number) =>
    pieces.filter((piece) => bagOf(role).templateOf(piece)?.quality === quality).length
  const isKilled = oldLevel >= PK_LEVEL && realm.random() < reduceTime / MINUTES_PER_DEATH
  const killer = isKilled ? anyNeighbour(realm)?.role : undefined
  // A dead role learns nothing more.
  const lost = killer ? Math.ceil(realm.random() * reduceTime) : 0
  lostTimeOf(role).minutes += lost
  sendRecoveries(player)
  const exp = offlineExp(role, reduceTime - lost)
  gainExp(player, exp)
  reward(player, [...pieces, ...wordsForTime(role, reduceTime)])
  player.send(OfflineReportAnswer, {
    reduceTime,
    remainTime: time.minutes,
    oldLevel,
    level: role.level,
    exp,
    rExp: 0,
    killedTime: killer ? realm.seconds - lost * SECONDS.minute : 0,
    killerName: killer?.roleName ?? '',
    purpleCount: countOf(ItemQuality.purple),
    unused: undefined,
    orangeCount: countOf(ItemQuality.orange),
  })
}
function findPieces({ realm, career, level }: Role, minutes: number) {
  return Array.from({ length: Math.floor(minutes / MINUTES_PER_PIECE) }, () => {
    return realm.draw(piecesFor(realm.templates, career, level, realm.random() < FINE_PIECE_CHANCE), 1)
  }).flat()
}
