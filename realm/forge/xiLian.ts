import { LEVEL_STEP } from '../../src/data/forge/XiLianPropertyInfo'
import { ItemQuality } from '../../src/data/types/ColorType'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { XiLianAnswer, XiLianLockRequest, XiLianOpenRequest, XiLianRequest } from '../../src/net/forge/forgeMessages'
import { bagOf } from '../bag/bagOf'
import { refuse } from '../chat/notices'
import type { Player } from '../Player'
import { countsOf, tellCounts } from '../player/counts'
import { onGrow, tellAttributes } from '../player/growth'
import { pay } from '../purse'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'

const LINES = 4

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
  const { xiLianTemplateList, propertyTemplateList, itemTemplateList, ...templates } = realm.templates
  const xiLianOpenLv = templates.openLevelTemplateList.getOpenInfo(PANELTABTYPE.weaponXiLian)?.openLv ?? 0
  const tell = (player: Player) =>
    player.send(XiLianAnswer, { xiLianOpenLv, categories: xiLianCategoriesOf(player.role) })
  /** Returns the level from which the player can open lines of a category. */
  const openingLevel = (category: number) => {
    const first = xiLianOpenLv + (templates.xiLianOpenLvTemplateList.getInfo(category)?.openLv ?? 0)
    return first - (first % LEVEL_STEP)
  }

  realm.onEnter(tell)

  realm.on(XiLianOpenRequest, (player, { category, line }) => {
    const lines = linesOf(player.role).get(category) ?? []
    const row = xiLianTemplateList.getInfo(category)
    if (!row || line !== lines.length + 1 || line > LINES) return
    const level = openingLevel(category)
    if (player.role.level < level) return refuse(player, `需要玩家等级${level}才能操作!`)
    if (!bagOf(player.role).worn(category)) return refuse(player, '当前部位没有装备!')
    // The first line is free.
    if (line > 1 && !pay(player, MONEYTYPE.bybFirst, row.openCostMoney)) return
    linesOf(player.role).set(category, [...lines, roll(line, ItemQuality.green)])
    tell(player)
    tellAttributes(player)
  })

  realm.on(XiLianLockRequest, (player, { category, line, isLock }) => {
    const found = linesOf(player.role)
      .get(category)
      ?.find(({ lineIndex }) => lineIndex === line)
    if (found) found.isLock = isLock
    tell(player)
  })

  realm.on(XiLianRequest, (player, { category, payIngots, lockedLines }) => {
    const lines = linesOf(player.role).get(category)
    const row = xiLianTemplateList.getInfo(category)
    if (!lines || !row || lockedLines.length >= lines.length) return
    const locks = lockedLines.length
    const stones = row.itemNumLst[locks] ?? 0
    if (!hasStones(player.role, stones)) return
    if (payIngots && !pay(player, MONEYTYPE.yb, row.needYBLst[locks] ?? 0)) return
    takeStones(player, stones)
    const lowest = payIngots ? ItemQuality.purple : ItemQuality.green
    linesOf(player.role).set(
      category,
      lines.map((line) => (lockedLines.includes(line.lineIndex) ? line : roll(line.lineIndex, lowest))),
    )
    tell(player)
    tellAttributes(player)
  })

  // Free rolls are used first

  const hasStones = (role: Role, stones: number) =>
    countsOf(role).freeNum > 0 || bagOf(role).count(itemTemplateList.xilianStone) >= stones
  function takeStones(player: Player, stones: number) {
    const counts = countsOf(player.role)
    if (counts.freeNum > 0) {
      counts.freeNum--
      return tellCounts(player)
    }
    const bag = bagOf(player.role)
    bag.take(itemTemplateList.xilianStone, stones)
    bag.tell(player)
  }

  function roll(lineIndex: number, lowestQuality: number): Line {
    const properties = [...propertyTemplateList.records.values()].filter(({ xiLianBestNumLst: [, best] }) => best)
    const { id = 0, xiLianBestNumLst: [, maxValue = 0] = [] } = realm.pick(properties) ?? {}
    const quality = lowestQuality + Math.floor(realm.random() * (ItemQuality.red - lowestQuality + 1))
    return { lineIndex, quality, id, value: Math.ceil((maxValue * quality) / ItemQuality.red), maxValue, isLock: false }
  }
}
