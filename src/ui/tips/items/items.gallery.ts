import { app, gameData } from '../../../core/app'
import { BAGTYPE } from '../../../data/bag/BagType'
import { XiLianPropertyInfo } from '../../../data/forge/XiLianPropertyInfo'
import { ItemInfo } from '../../../data/items/ItemInfo'
import { PropertyValueInfo } from '../../../data/items/PropertyValueInfo'
import type { SelfPlayerInfo } from '../../../data/player/SelfPlayerInfo'
import { ItemTemplateInfo } from '../../../data/tables/ItemTemplateInfo'
import { CATEGORYTYPE } from '../../../data/types/CategoryType'
import { becomePlayer } from '../../../gallery/becomePlayer'
import { specimen } from '../../../gallery/gallery'
import { TIPPLACE } from './itemActions'

const WINE = 200201
const GEM = 250004
const EXP_PILL = 143601
const QUEST_LETTER = 230001
/** Template ids, which consist of career, stage, quality and slot. */
const SPEAR = 1060710
const WEAK_SPEAR = 1040510
const ARMOUR = 1060603
const BEGINNERS_SPEAR = 1010210
const LANCE_OF_OTHERS = 2080710
const SADDLE = 1045005
const STAR_LINES = [9, 10, 13].map((id) => new PropertyValueInfo(id, 480))
const OTHER_LINES = [new PropertyValueInfo(15, 1280), new PropertyValueInfo(3, 240)]

const item = (templateId: number, values: Partial<ItemInfo> = {}) => ItemInfo.of(templateId, { count: 1, ...values })

function becomeExpert(values: Partial<SelfPlayerInfo> = {}) {
  becomePlayer({ level: 150, careerLevel: 2, vipLevel: 5, warehouseCapacity: 50, ...values })
  gameData.selfPlayerInfo.moneyInfo.yb = 500
}

/** Wears a spear with everything that forging can add. */
function wearFineSpear() {
  const spear = item(SPEAR, {
    ...{ id: 7, bagType: BAGTYPE.worn, qhLevel: 36, starCount: 3, isRollPropertyFromSystem: true },
    rollProperties: [...STAR_LINES, ...OTHER_LINES],
    jiLianProperty: [new PropertyValueInfo(3, 360), new PropertyValueInfo(6, 45)],
  })
  gameData.bagInfo.bagLists[BAGTYPE.worn].push(spear)
  const levels = [
    [1, 7],
    [2, 4],
  ] as const
  gameData.furnaceInfo.gemLevels.set(CATEGORYTYPE.WUQI, new Map(levels))
  const lines = [3, 7, 10].map((id, i) => ({
    ...{ lineIndex: i + 1, id, value: 120 + i * 60, maxValue: 0, quality: 4, isLock: false },
  }))
  const reRolled = new XiLianPropertyInfo(CATEGORYTYPE.WUQI)
  reRolled.update({ categoryId: CATEGORYTYPE.WUQI, isOpenXiLian: true, lines })
  gameData.furnaceInfo.xiLianInfos.set(CATEGORYTYPE.WUQI, reRolled)
  return spear
}
/** Wears a piece of armour and two more pieces of its suit. */
function wearArmour() {
  const pieces = [ARMOUR, ARMOUR - 1, ARMOUR - 2].map((id, i) =>
    item(id, {
      ...{ id: 20 + i, bagType: BAGTYPE.worn, suitLv: 1 },
      ...{ starCount: 1, rollProperties: STAR_LINES.slice(0, 1), isRollPropertyFromSystem: true },
    }),
  )
  gameData.bagInfo.bagLists[BAGTYPE.worn].push(...pieces)
  return pieces[0]
}

specimen('EquipTip', 'forged', () => {
  becomeExpert()
  app.tipManager.showItemTip(wearFineSpear())
})
specimen('EquipTip', 'suit', () => {
  becomeExpert({ vipLevel: 0 })
  app.tipManager.showItemTip(wearArmour())
})
specimen('EquipTip', 'plain', () => {
  becomeExpert()
  app.tipManager.showItemTip(item(BEGINNERS_SPEAR))
})
specimen('EquipTip', 'for others', () => {
  becomeExpert()
  app.tipManager.showItemTip(item(LANCE_OF_OTHERS, { isEquipFakeRollProperty: true }))
})
specimen('EquipTip', 'to be won', () => {
  becomeExpert()
  app.tipManager.showItemTip(item(WEAK_SPEAR, { isEquipFakeRollProperty: true }))
})
specimen('EquipTip', 'in the bag', () => {
  becomeExpert()
  app.tipManager.showItemTip(item(WEAK_SPEAR), TIPPLACE.bag)
})
specimen('EquipTip', 'on the market', () => {
  becomeExpert()
  app.tipManager.showMarketBuyTip(item(SADDLE, { marketSellNum: 12_000 }))
})
specimen('CompareTip', 'with a better one', () => {
  becomeExpert()
  wearFineSpear()
  const rolled = { starCount: 2, rollProperties: STAR_LINES.slice(1), isRollPropertyFromSystem: true }
  app.tipManager.showCompareTip(item(WEAK_SPEAR, rolled), TIPPLACE.bag)
})

specimen('GoodsItemTip', 'stack', () => {
  becomeExpert()
  app.tipManager.showItemTip(item(WINE, { count: 99 }), TIPPLACE.bag)
})
specimen('GoodsItemTip', 'gem', () => {
  becomeExpert()
  app.tipManager.showItemTip(item(GEM, { count: 12 }), TIPPLACE.bag)
})
specimen('GoodsItemTip', 'without buttons', () => {
  becomeExpert()
  app.tipManager.showItemTip(item(QUEST_LETTER), TIPPLACE.bag)
})
specimen('GoodsItemTip', 'kind alone', () => {
  becomeExpert()
  app.tipManager.showGoodsTip({ templateId: EXP_PILL })
})
specimen('GoodsItemTip', 'in the guild warehouse', () => {
  becomeExpert()
  gameData.clubInfo.wareHouseScore = 5000
  const goods = item(WINE, { count: 20 })
  goods.template = new ItemTemplateInfo({ ...goods.template, exchangeIntegral: 40 })
  app.tipManager.showItemTip(goods, TIPPLACE.guildWarehouse)
})
specimen('GoodsItemTip', 'on the market', () => {
  becomeExpert()
  app.tipManager.showMarketBuyTip(item(WINE, { count: 20, marketSellNum: 360 }))
})
