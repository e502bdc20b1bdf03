import { BAGTYPE } from '../../src/data/bag/BagType'
import { FREE_HUNT_INTERVAL } from '../../src/data/forge/FurnaceInfo'
import type { DropBagTemplateInfo } from '../../src/data/tables/DropBagTemplateInfo'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { TASKTYPE } from '../../src/data/types/TaskType'
import { equipmentDraws, HuntOrder, MOST_RECORDS, patternDraws, SHOWCASE } from '../../src/data/vip/huntRules'
import { HUNTTYPE } from '../../src/data/vip/TreasureHuntInfo'
import {
  EquipmentFindsAnswer,
  EquipmentHuntRequest,
  HuntRecordsAnswer,
  HuntRecordsRequest,
  HuntScoreAnswer,
  OwnHuntRecordsAnswer,
  PatternFindsAnswer,
  PatternHuntRequest,
} from '../../src/net/vip/huntMessages'
import { bagOf } from '../bag/bagOf'
import { refuse } from '../chat/notices'
import { givePatterns, hasPatternRoom, patternMoneyOf, tellPatternMoney } from '../forge/patterns'
import { neighboursOf } from '../neighbours/neighbours'
import type { Player } from '../Player'
import { reward } from '../player/rewards'
import { pay } from '../purse'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'

type Draws = readonly { count: number; costId: number }[]

/** Points for each draw, which players spend in the hunting shop. */
const SCORE = 10
const STONE = TASKTYPE.LONGWENSHI_ID
/** Stones for each found pattern. */
const STONES = 10
/** Seconds by which the player's clock may be ahead. A draw that is shown as free must not cost anything. */
const AHEAD = 1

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

/** Players hunt for equipment and patterns, and see what others have found. */
export function hunts(realm: Realm) {
  const { costTemplateList, itemTemplateList, dropBagTemplateList, activityRankAwardTemplateList } = realm.templates
  const { jpPrice, lwPrice } = costTemplateList
  const kinds = [HUNTTYPE.equipment, HUNTTYPE.patterns]
  /** Finds by type of hunt, newest first. */
  const records = kinds.map(() => [] as HuntRecordsAnswer['records'])
  const readers = kinds.map(() => new WeakSet<Player>())
  /** Adds finds to the records and sends them to all players who have requested this type before. */
  const note = (kind: number, { roleName }: Role, finds: readonly DropBagTemplateInfo[]) => {
    const added = finds.map(({ templateId, count }) => ({ roleName, templateId, count, time: realm.seconds }))
    records[kind] = [...added, ...(records[kind] ?? [])].slice(0, MOST_RECORDS)
    for (const player of realm.playersInGame) {
      if (readers[kind]?.has(player)) player.send(HuntRecordsAnswer, { kind, records: added })
    }
  }

  /** Pays with tokens, and with ingots for missing ones. */
  const buy = (player: Player, draws: Draws, count: number, token: number, ingots: number) => {
    const price = costTemplateList.getCostInfo(draws.find((one) => one.count === count)?.costId ?? 0)?.value
    if (!price) return false
    const bag = bagOf(player.role)
    const held = Math.min(price, bag.count(token))
    if (!pay(player, MONEYTYPE.yb, (price - held) * ingots)) return false
    return bag.take(token, held)
  }
  const equipmentFor = ({ career }: Role) => {
    const [showcase] = activityRankAwardTemplateList.getEntriesByType(SHOWCASE) ?? []
    return dropBagTemplateList.getLstBySex(showcase?.dropBagId ?? 0, career)
  }
  const patterns = () => dropBagTemplateList.getLst(TASKTYPE.LONGWENDROP_ID) ?? []

  // Neighbours have already found something.
  for (const { role } of neighboursOf(realm)) {
    note(HUNTTYPE.equipment, role, realm.draw(equipmentFor(role), 1))
    note(HUNTTYPE.patterns, role, realm.draw(patterns(), 1))
  }

  const tell = (player: Player) => {
    const { score, finds } = huntsOf(player.role)
    player.send(HuntScoreAnswer, { score })
    player.send(OwnHuntRecordsAnswer, { records: finds })
  }
  realm.onEnter(tell)
  realm.on(HuntRecordsRequest, (player, { kind }) => {
    readers[kind]?.add(player)
    player.send(HuntRecordsAnswer, { kind, records: records[kind] ?? [] })
  })

  realm.on(EquipmentHuntRequest, (player, { kind, count }) => {
    const { role } = player
    const bag = bagOf(role)
    if (kind === HuntOrder.ownFinds) return tell(player)
    if (bag.room(BAGTYPE.treasure) < count) return refuse(player, '寻宝仓库空间不足')
    if (!buy(player, equipmentDraws, count, itemTemplateList.jiPinXunBaoLingId, jpPrice)) return
    const own = huntsOf(role)
    const found = realm.draw(equipmentFor(role), count)
    const finds = found.map(({ templateId, count, isBound }) =>
      bag.put(templateId, { bagType: BAGTYPE.treasure, count, isBound }),
    )
    own.finds = [...own.finds, ...found.map(({ templateId }) => ({ time: realm.seconds, templateId }))].slice(
      -MOST_RECORDS,
    )
    own.score += count * SCORE
    bag.tell(player)
    player.send(EquipmentFindsAnswer, { finds, isShown: true })
    tell(player)
    note(HUNTTYPE.equipment, role, found)
  })

  realm.on(PatternHuntRequest, (player, { count }) => {
    const { role } = player
    if (!hasPatternRoom(player, count)) return
    const money = patternMoneyOf(role)
    const interval = costTemplateList.getValue(FREE_HUNT_INTERVAL) - AHEAD
    const isFree = count === 1 && realm.seconds - money.longWenTime >= interval
    if (!isFree && !buy(player, patternDraws, count, itemTemplateList.longWenXunBaoLingId, lwPrice)) return
    if (isFree) money.longWenTime = realm.seconds
    tellPatternMoney(player)
    const found = realm.draw(patterns(), count)
    for (const find of found) givePatterns(player, find.templateId, find.count)
    const stones = { templateId: STONE, count: count * STONES, isBound: false }
    reward(player, [stones])
    player.send(PatternFindsAnswer, { finds: [...found, stones] })
    note(HUNTTYPE.patterns, role, found)
  })
}
