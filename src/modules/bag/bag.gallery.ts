import { app, gameData } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import type { SelfPlayerInfo } from '../../data/player/SelfPlayerInfo'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { give } from '../../gallery/give'
import { styleOf } from '../../gallery/styleOf'
import { BagItemLstView, BagMode } from '../../ui/grids/BagItemLstView'
import { BagSellPanel } from './BagSellPanel'

const CAREER = 1

/** Fills the bag and the equipment slots with a bit of everything. */
function fill(values: Partial<SelfPlayerInfo> = {}) {
  becomePlayer({ roleName: '顾长风', touXian: 5, warehouseCapacity: 100, figureStyle: styleOf(CAREER, 2), ...values })
  const templates = [...gameData.templates.itemTemplateList.records.values()].filter(
    ({ career }) => !career || career === CAREER,
  )
  const ofCategory = (category: number) => templates.filter((template) => template.category === category)
  for (const category of CATEGORYTYPE.personEquipList) {
    const pieces = ofCategory(category)
    const { templateId = 0 } = pieces[Math.floor(pieces.length / 2)] ?? {}
    if (templateId) give(templateId, { bagType: BAGTYPE.worn, starCount: category % 4, qhLevel: 25 })
    for (const piece of [...pieces.slice(0, 1), ...pieces.slice(-1)]) {
      give(piece.templateId, { starCount: category % 3 })
    }
  }
  const goods = templates.filter(({ category }) => !CATEGORYTYPE.isTotalEquip(category))
  for (const [i, { templateId }] of goods.filter((_, i) => i % 9 === 0).entries()) {
    give(templateId, {
      bagType: i % 3 ? BAGTYPE.main : BAGTYPE.warehouse,
      count: 1 + ((i * 7) % 99),
      isBound: i % 2 === 0,
    })
  }
}

const page = (name: string, tabId: number, show: () => void) =>
  specimen(tabId === PANELTABTYPE.bag ? 'BagTabPanel' : 'BagCangkuTabPanel', name, () => {
    show()
    app.moduleManager.openModule(MODULETYPE.bag, [tabId])
  })
page('full', PANELTABTYPE.bag, fill)
page('long name, large numbers', PANELTABTYPE.bag, () => {
  fill({ roleName: '独孤求败天下无敌第一', touXian: 18 })
  Object.assign(gameData.selfPlayerInfo.moneyInfo, { yb: 99_999_999, bindYb: 99_999_999, tb: 99_999_999 })
})
page('empty', PANELTABTYPE.bag, () => becomePlayer({ roleName: '云中鹤', warehouseCapacity: 100 }))
page('full', PANELTABTYPE.cangku, fill)
page('empty', PANELTABTYPE.cangku, () => becomePlayer({ warehouseCapacity: 100 }))

const sale = (name: string, fill: () => void) =>
  specimen('BagSellPanel', name, () => {
    fill()
    new BagSellPanel().show()
  })
sale('some', fill)
sale('nothing', () => becomePlayer({ warehouseCapacity: 100 }))

specimen('BagItemLstView', 'for the market', () => {
  fill()
  const view = new BagItemLstView(BagMode.market)
  view.setMoneyViewVisible(false)
  view.setBtnVisible(false)
  return view
})
