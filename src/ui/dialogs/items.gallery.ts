import { app, gameData } from '../../core/app'
import { LongWenItemInfo } from '../../data/forge/LongWenItemInfo'
import { ItemInfo } from '../../data/items/ItemInfo'
import { ItemTemplateInfo } from '../../data/tables/ItemTemplateInfo'
import { TaskTemplateInfo } from '../../data/tables/TaskTemplateInfo'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { MONEYTYPE } from '../../data/types/MoneyType'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import type { BasePanel } from '../panels/BasePanel'
import { AwardZhanChangPanel } from './AwardZhanChangPanel'
import { BuyNumberPanel, type BuyOffer } from './BuyNumberPanel'
import { CountElectPanel, type RecoverOffer } from './CountElectPanel'
import { ItemBoxUsePanel } from './ItemBoxUsePanel'
import { ItemDragPanel } from './ItemDragPanel'
import { MarketSellItemPanelII } from './MarketSellItemPanelII'
import { NumberInputView } from './NumberInputView'
import { NumberPanelOld } from './NumberPanelOld'
import { NumSettingPanel } from './NumSettingPanel'
import { PasswordNumberTipsView } from './PasswordNumberTipsView'
import { TaskAwardPanel } from './TaskAwardPanel'
import { TaskAwardView } from './TaskAwardView'

const WINE = 200201
const HORN = 186002
const PILL = 140147
const SPEAR = 1040510
const awards = [WINE, HORN, SPEAR, PILL, WINE].map((templateId, i) => ({ templateId, count: i * 7 + 1 }))

function open(panel: BasePanel) {
  app.layerManager.addPanel(panel)
}

specimen('NumberInputView', 'count', () => new NumberInputView({ minimum: 1, maximum: 50, value: 12 }))
const typeAt = (name: string, x: number, y: number) =>
  specimen('NumberInputView', name, () => {
    const view = new NumberInputView({ minimum: 1, maximum: 50, value: 12 })
    view.setPosition(x, y)
    app.layerManager.mainmenuUnhideContainer.addChild(view)
    view.openKeys()
  })
typeAt('with keys above', 500, 200)
typeAt('with keys below', 500, 600)
specimen('PasswordNumberTipsView', 'beside its field', () => {
  const field = app.uiFactory.newBoard('btnNew/ui_btn2_2.png', 172, 54)
  field.setPosition(300, 360)
  app.layerManager.mainmenuUnhideContainer.addChild(field)
  new PasswordNumberTipsView(() => {}).openAt(field)
})
specimen('PasswordNumberTipsView', 'empty', () => open(new PasswordNumberTipsView(() => {})))
specimen('NumSettingPanel', 'highest', () => open(new NumSettingPanel(999, 1_000_000_000)))

const buy = (name: string, templateId: number, values: Partial<BuyOffer> = {}) =>
  specimen('BuyNumberPanel', name, () => {
    becomePlayer()
    const itemTemp = gameData.templates.itemTemplateList.getItem(templateId) as ItemTemplateInfo
    const offer = { shopItemId: 1, itemTemp, price: 100, payType: MONEYTYPE.yb, groupCount: 1, maxCount: 999 }
    open(new BuyNumberPanel({ ...offer, initCount: 1, canBuyCount: 50, ...values }))
  })
buy('horn', HORN)
buy('too dear', WINE, { price: 900_000, groupCount: 10, nextVipLv: 5, vipAdtCount: 10 })
buy('for a higher VIP level', WINE, { needVipLv: 3, nextVipLv: 3, vipAdtCount: 10 })

class WordyItem extends ItemTemplateInfo {
  override getItemDescription() {
    return '埋了十八年的好酒，喝下去胆气陡生。'.repeat(9)
  }
}
const wordy = Object.assign(new WordyItem(), { name: '名字很长的一坛陈年女儿红', iconSheet: 1, effectParams: [] })
buy('long texts', WINE, { itemTemp: wordy, price: 99_999_999, nextVipLv: 15, vipAdtCount: 9999, initCount: 50 })

const ask = (name: string, isUse: boolean) =>
  specimen('NumberPanelOld', name, () => {
    const itemTemp = gameData.templates.itemTemplateList.getItem(PILL) as ItemTemplateInfo
    const counts = { initCount: 10, canBuyCount: 50, groupCount: 1 }
    open(new NumberPanelOld({ itemTemp, ...counts, isUse, price: 5000, onConfirm() {} }))
  })
ask('buy', false)
ask('use', true)

const sell = (name: string, vipLevel: number, templateId: number, count: number) =>
  specimen('MarketSellItemPanelII', name, () => {
    becomePlayer({ vipLevel })
    open(new MarketSellItemPanelII(ItemInfo.of(templateId, { count }), '上架'))
  })
sell('stack', 4, HORN, 99)
sell('one piece', 0, SPEAR, 1)

const recover = (name: string, values: Partial<RecoverOffer>) =>
  specimen('CountElectPanel', name, () => {
    const offer = { id: 2, name: '剧情副本', moneyType: MONEYTYPE.bindYb, price: 15_000, count: 4 }
    open(new CountElectPanel({ ...offer, extraPrice: 0, extraCount: 0, ...values }, () => {}))
  })
recover('usual', {})
recover('with more', { extraPrice: 30_000, extraCount: 3 })

specimen('ItemAlert', 'two texts', () =>
  gameData
    .getItemAlert()
    .show(['是否花费[0x04c416]100元宝[-]提升伙伴品阶？', '提升后属性大幅增加，原有培养进度保留。']),
)
specimen('ItemAlert', 'long texts', () =>
  gameData
    .getItemAlert()
    .show(['江湖路远，且行且珍惜。'.repeat(12), '提升后属性大幅增加。'.repeat(40)], { itemId: PILL }),
)
specimen('ItemAlert', 'item', () =>
  gameData.getItemAlert().show(['召唤需要消耗[0xff7200]一枚[-]信物，是否继续？'], { itemId: PILL }),
)

const task = (name: string, isFinished: boolean, type: number) =>
  specimen('TaskAwardView', name, () => {
    becomePlayer()
    const id = gameData.templates.taskTemplateList.getFirstTaskId()
    const template = Object.assign(new TaskTemplateInfo(), { id, type, targets: [[1, 10]] })
    const shown = isFinished ? awards : awards.slice(0, 2)
    open(new TaskAwardView({ task: template, progress: { progressList: [4] }, awards: shown, isFinished }))
  })
task('under way', false, 3)
task('rank title', true, 10)

specimen('TaskAwardPanel', 'last of the day', () => open(new TaskAwardPanel(3, awards.slice(0, 3))))
specimen('TaskAwardPanel', 'escort', () => open(new TaskAwardPanel(1, awards.slice(0, 4), 2)))

const ranks = [
  [1, 1],
  [2, 2],
  [3, 3],
  [4, 10],
  [11, 50],
  [51, 100],
].map(([minRank = 0, maxRank = 0], i) => ({
  minRank,
  maxRank,
  awards: awards.slice(0, 5 - Math.floor(i / 2)),
}))
specimen('AwardZhanChangPanel', 'to take', () => open(new AwardZhanChangPanel(1, '战场奖励', ranks)))
specimen('AwardZhanChangPanel', 'by mail', () => open(new AwardZhanChangPanel(12, '战场奖励', ranks)))

const count = (name: string, templateId: number, mode: 0 | 1 | 2) =>
  specimen('ItemDragPanel', name, () => open(new ItemDragPanel([ItemInfo.of(templateId, { id: 1, count: 99 }), mode])))
count('split', WINE, 0)
count('use', PILL, 1)
count('use a card', HORN, 2)

const BOX = 100101
const opened = (name: string, left: number, type: 1 | 2, count: number) =>
  specimen('ItemBoxUsePanel', name, () => {
    becomePlayer()
    if (left) gameData.bagInfo.itemsById.set(1, ItemInfo.of(BOX, { id: 1, count: left }))
    const patterns = [...gameData.templates.itemTemplateList.records.values()].filter(({ category }) =>
      CATEGORYTYPE.isLongWen(category),
    )
    const rewards = Array.from({ length: count }, (_, i) =>
      type === 1
        ? ItemInfo.of(awards[i % awards.length]?.templateId ?? 0, { count: i + 1 })
        : LongWenItemInfo.of(1, { templateId: patterns[i]?.templateId ?? 0, level: 1, count: 1 }),
    )
    const panel = new ItemBoxUsePanel()
    panel.setData([1, type, rewards, BOX])
    open(panel)
  })
opened('more to open', 12, 1, 7)
opened('the last one', 0, 1, 2)
opened('dragon patterns', 3, 2, 4)
