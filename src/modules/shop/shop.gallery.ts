import { app, gameData } from '../../core/app'
import { ITEMGETTYPE } from '../../data/types/ItemGetType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { becomePlayer } from '../../gallery/becomePlayer'
import { beginServerDay } from '../../gallery/beginServerDay'
import { specimen } from '../../gallery/gallery'
import { ShopBuySuccessPanel } from './ShopBuySuccessPanel'

const { shopTab1, shopTab2, shopTab4, shopTab5 } = PANELTABTYPE

const page = (name: string, tabId: number, fill = () => {}) =>
  specimen('ShopTabPanel', name, () => {
    becomePlayer({ level: 300, vipLevel: 4 })
    gameData.selfPlayerInfo.moneyInfo.xyValue = 12_345_678
    beginServerDay(1)
    fill()
    app.moduleManager.openModule(MODULETYPE.shop, [tabId])
  })
/** The first ones were bought a few times, the third one as often as possible. */
page('weekly', shopTab1, () => {
  const { templates, vipInfo } = gameData
  for (const [i, { id }] of templates.shopTemplateList.getItemsByType(1).entries()) {
    vipInfo.setBuyCount(id, [0, 3, 99][i] ?? 0)
  }
})
page('without VIP', shopTab1, () => becomePlayer({ vipLevel: 0 }))
page('ingots', shopTab2)
page('tickets', shopTab4)
page('chivalry', shopTab5)

/** Shows nine gains in a row, so that there is time to look. */
const gain = (name: string, templateId: number, count: number, getType: number) =>
  specimen('ShopBuySuccessPanel', name, () => {
    const banner = new ShopBuySuccessPanel()
    banner.show()
    for (let i = 0; i < 9; i++) banner.setData([templateId, count, getType])
  })
gain('bought', 270_103, 1, ITEMGETTYPE.ItemGetOnShop)
gain('by mail', 250_004, 99_999, ITEMGETTYPE.MAIL)
