import { LEVEL_STEP } from '../../src/data/forge/XiLianPropertyInfo'
import { ItemQuality } from '../../src/data/types/ColorType'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { XiLianAnswer, XiLianLockRequest, XiLianOpenRequest, XiLianRequest } from '../../src/net/forge/forgeMessages'
import { bagOf } from '../bag/bagOf'
import { refuse } from '../chat/notices'
import type { Player } from '../Player'
import { countsOf, sendCounts } from '../player/counts'
import { onGrow, sendAttributes } from '../player/growth'
import { pay } from '../purse'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'

const MAX_LINES = 4
/** The qualities of rolled lines. */
const qualities = [ItemQuality.green, ItemQuality.blue, ItemQuality.purple, ItemQuality.orange, ItemQuality.red]

interface Line {
  lineIndex: number
  quality: number
  id: number
  value: number
  maxValue: number
  isLock: boolean
}

/** The lines of a role by category. A category is open when it has lines. */
const linesOf = keepForRoles(() => new Map<number, Line[]>())
export const xiLianCategoriesOf = (role: Role) =>
  [...linesOf(role)].map(([categoryId, lines]) => ({ categoryId, isOpenXiLian: true, lines }))

onGrow((role) => [...linesOf(role)].flatMap(([category, lines]) => (bagOf(role).worn(category) ? lines : [])))

/** Each equipment category has attribute lines that players roll again and again. */
export function xiLian(realm: Realm) {
  realm.onEnter(send)
  realm.on(XiLianOpenRequest, (player, { category, line }) => openLine(player, category, line))
  realm.on(XiLianLockRequest, (player, { category, line, isLock }) => {
    const lines = linesOf(player.role).get(category)
    const found = lines?.find(({ lineIndex }) => lineIndex === line)
    if (found) found.isLock = isLock
    send(player)
  })
  realm.on(XiLianRequest, rollAgain)
}

/** Returns the player level at which the window opens. */
const firstLevel = ({ templates }: Realm) =>
  templates.openLevelTemplateList.getOpenInfo(PANELTABTYPE.weaponXiLian)?.openLv ?? 0
/** Returns the level from which players can open lines of a category. */
function openingLevel(realm: Realm, category: number) {
  const level = firstLevel(realm) + (realm.templates.xiLianOpenLvTemplateList.getInfo(category)?.openLv ?? 0)
  return level - (level % LEVEL_STEP)
}

function send(player: Player) {
  const { role } = player
  player.send(XiLianAnswer, { xiLianOpenLv: firstLevel(role.realm), categories: xiLianCategoriesOf(role) })
}

function openLine(player: Player, category: number, line: number) {
  const { role } = player
  const { realm } = role
  const lines = linesOf(role).get(category) ?? []
  const row = realm.templates.xiLianTemplateList.getInfo(category)
  if (!row || line !== lines.length + 1 || line > MAX_LINES) return
  const level = openingLevel(realm, category)
  if (role.level < level) return refuse(player, `需要玩家等级${level}才能操作!`)
  if (!bagOf(role).worn(category)) return refuse(player, '当前部位没有装备!')
  // The first line is free.
  if (line > 1 && !pay(player, MONEYTYPE.bybFirst, row.openCostMoney)) return
  linesOf(role).set(category, [...lines, roll(realm, line, ItemQuality.green)])
  send(player)
  sendAttributes(player)
}

function rollAgain(player: Player, { category, payIngots, lockedLines }: XiLianRequest) {
  const { role } = player
  const { realm } = role
  const lines = linesOf(role).get(category)
  const row = realm.templates.xiLianTemplateList.getInfo(category)
  if (!lines || !row || lockedLines.length >= lines.length) return
  const locks = lockedLines.length
  const stones = row.itemNumLst[locks] ?? 0
  if (!hasStones(role, stones)) return
  if (payIngots && !pay(player, MONEYTYPE.yb, row.needYBLst[locks] ?? 0)) return
  takeStones(player, stones)
  const lowest = payIngots ? ItemQuality.purple : ItemQuality.green
  const rolled = lines.map((line) =>
    lockedLines.includes(line.lineIndex) ? line : roll(realm, line.lineIndex, lowest, line),
  )
  linesOf(role).set(category, rolled)
  send(player)
  sendAttributes(player)
}
/**
 * Returns a new line. It always differs from the one before, because clients wait for a change before the next roll.
 */
function roll(realm: Realm, lineIndex: number, lowestQuality: number, before?: Line): Line {
  const properties = [...realm.templates.propertyTemplateList.records.values()]
  const lines = properties.flatMap(({ id, xiLianBestNumLst: [, maxValue = 0] }) =>
    maxValue ? qualities.map((quality) => ({ id, maxValue, quality })) : [],
  )
  const isNew = (line: Pick<Line, 'id' | 'quality'>) => line.id !== before?.id || line.quality !== before.quality
  const { id, maxValue, quality } = realm.pick(
    lines.filter((line) => line.quality >= lowestQuality && isNew(line)),
  ) ?? { id: 0, maxValue: 0, quality: lowestQuality }
  return { lineIndex, quality, id, value: Math.ceil((maxValue * quality) / ItemQuality.red), maxValue, isLock: false }
}

// Free rolls are used first

const hasStones = (role: Role, stones: number) =>
  countsOf(role).freeNum > 0 || bagOf(role).count(role.realm.templates.itemTemplateList.xilianStone) >= stones
function takeStones(player: Player, stones: number) {
  const { role } = player
  const counts = countsOf(role)
  if (counts.freeNum > 0) {
    counts.freeNum--
    return sendCounts(player)
  }
  const bag = bagOf(role)
  bag.take(role.realm.templates.itemTemplateList.xilianStone, stones)
  bag.send(player)
}
