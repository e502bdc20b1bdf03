import { BAGTYPE } from '../../src/data/bag/BagType'
import { FREE_HUNT_INTERVAL } from '../../src/data/forge/FurnaceInfo'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { TASKTYPE } from '../../src/data/types/TaskType'
import { equipmentDraws, HuntOrder, MAX_RECORDS, patternDraws, SHOWCASE } from '../../src/data/vip/huntRules'
import { HUNTTYPE } from '../../src/data/vip/TreasureHuntInfo'
import {
  EquipmentFindsAnswer,
  EquipmentHuntRequest,
  HuntRecordsRequest,
  HuntScoreAnswer,
  OwnHuntRecordsAnswer,
  PatternFindsAnswer,
  PatternHuntRequest,
} from '../../src/net/vip/huntMessages'
import { bagOf } from '../bag/bagOf'
import { refuse } from '../chat/notices'
import { givePatterns, hasPatternRoom, patternMoneyOf, sendPatternMoney } from '../forge/patternBag'
import { keepFor } from '../keepFor'
import { neighboursOf } from '../neighbours/neighbours'
import type { Player } from '../Player'
import { reward } from '../player/rewards'
import { pay } from '../purse'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { HuntRecords } from './HuntRecords'

type Draws = readonly { count: number; costId: number }[]

/** Points for each draw, which players spend in the hunting shop. */
const SCORE_PER_DRAW = 10
const STONE = TASKTYPE.LONGWENSHI_ID
/** Stones for each found pattern. */
const STONES = 10
/** Seconds by which the player's clock may be ahead. A draw that is shown as free must not cost anything. */
const CLOCK_TOLERANCE = 1
/** Seconds between the finds of neighbours. */
const EARLIER_FINDS_PACE = 437

/** The role's own finds of equipment, newest last. */
const huntsOf = keepForRoles(() => ({ score: 0, finds: [] as { time: number; templateId: number }[] }))

/** Pays in the hunting shop. Returns false if there are not enough points. */
export function payScore(player: Player, price: number) {
  const own = huntsOf(player.role)
  if (own.score < price) return refuse(player, '积分不足')
  own.score -= price
  player.send(HuntScoreAnswer, { score: own.score })
  return true
}

/** The finds of everybody, by type of hunt. Neighbours have already found something. */
const recordsOf = keepFor((realm: Realm) => {
  const records = new Map<number, HuntRecords>(
    [HUNTTYPE.equipment, HUNTTYPE.patterns].map((kind) => [kind, new HuntRecords(kind)]),
  )
  const neighbours = neighboursOf(realm)
  for (const [i, { role }] of neighbours.entries()) {
    const time = realm.seconds - (neighbours.length - i) * EARLIER_FINDS_PACE
    records.get(HUNTTYPE.equipment)?.add(role, realm.draw(equipmentFor(role), 1), time)
    records.get(HUNTTYPE.patterns)?.add(role, realm.draw(patternsIn(realm), 1), time)
  }
  return records
})

/** Players hunt for equipment and patterns, and see what others have found. */
export function hunts(realm: Realm) {
  realm.onEnter(send)
  realm.on(HuntRecordsRequest, (player, { kind }) => recordsOf(realm).get(kind)?.send(player))
  realm.on(EquipmentHuntRequest, (player, { kind, count }) => {
    if (kind === HuntOrder.ownFinds) send(player)
    else huntEquipment(player, count)
  })
  realm.on(PatternHuntRequest, (player, { count }) => huntPatterns(player, count))
}

function send(player: Player) {
  const { score, finds } = huntsOf(player.role)
  player.send(HuntScoreAnswer, { score })
  player.send(OwnHuntRecordsAnswer, { records: finds })
}

/** Pays with tokens, and with ingots for missing ones. */
function buy(player: Player, draws: Draws, count: number, token: number, ingots: number) {
  const { costTemplateList } = player.role.realm.templates
  const price = costTemplateList.getValue(draws.find((draw) => draw.count === count)?.costId ?? 0)
  if (!price) return false
  const bag = bagOf(player.role)
  const held = Math.min(price, bag.count(token))
  return pay(player, MONEYTYPE.yb, (price - held) * ingots) && bag.take(token, held)
}

function equipmentFor({ realm, career }: Role) {
  const { dropBagTemplateList, activityRankAwardTemplateList } = realm.templates
  const [showcase] = activityRankAwardTemplateList.getEntriesByType(SHOWCASE) ?? []
  return dropBagTemplateList.getLstBySex(showcase?.dropBagId ?? 0, career)
}
function huntEquipment(player: Player, count: number) {
  const { role } = player
  const { realm } = role
  const { itemTemplateList, costTemplateList } = realm.templates
  const bag = bagOf(role)
  if (bag.room(BAGTYPE.treasure) < count) return refuse(player, '寻宝仓库空间不足')
  if (!buy(player, equipmentDraws, count, itemTemplateList.jiPinXunBaoLingId, costTemplateList.jpPrice)) return
  const found = realm.draw(equipmentFor(role), count)
  const finds = found.map(({ templateId, count, isBound }) =>
    bag.put(templateId, { bagType: BAGTYPE.treasure, count, isBound }),
  )
  const own = huntsOf(role)
  const news = found.map(({ templateId }) => ({ time: realm.seconds, templateId }))
  own.finds = [...own.finds, ...news].slice(-MAX_RECORDS)
  own.score += count * SCORE_PER_DRAW
  bag.send(player)
  player.send(EquipmentFindsAnswer, { finds, isShown: true })
  send(player)
  recordsOf(realm).get(HUNTTYPE.equipment)?.add(role, found)
}

const patternsIn = ({ templates }: Realm) => templates.dropBagTemplateList.getLst(TASKTYPE.LONGWENDROP_ID) ?? []
function huntPatterns(player: Player, count: number) {
  const { role } = player
  const { realm } = role
  const { itemTemplateList, costTemplateList } = realm.templates
  if (!hasPatternRoom(player, count)) return
  const money = patternMoneyOf(role)
  const interval = costTemplateList.getValue(FREE_HUNT_INTERVAL) - CLOCK_TOLERANCE
  const isFree = count === 1 && realm.seconds - money.longWenTime >= interval
  const { longWenXunBaoLingId } = itemTemplateList
  if (!isFree && !buy(player, patternDraws, count, longWenXunBaoLingId, costTemplateList.lwPrice)) return
  if (isFree) money.longWenTime = realm.seconds
  sendPatternMoney(player)
  const found = realm.draw(patternsIn(realm), count)
  for (const find of found) givePatterns(player, find.templateId, find.count)
  const stones = { templateId: STONE, count: count * STONES, isBound: false }
  reward(player, [stones])
  player.send(PatternFindsAnswer, { finds: [...found, stones] })
  recordsOf(realm).get(HUNTTYPE.patterns)?.add(role, found)
}
