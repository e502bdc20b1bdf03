import { app } from '../../core/app'
import type { ItemInfo } from '../../data/items/ItemInfo'
import { HUNTTYPE } from '../../data/vip/TreasureHuntInfo'
import { NxNode } from '../../ui/display/NxNode'
import type { jpxbAwardItem } from './JiPinXunBaoAwardPanel.layout'
import { newPatternIcon } from './newPatternIcon'

/** One of several finds. */
export class JiPinXunBaoAwardItem extends NxNode<typeof jpxbAwardItem> {
  constructor(find: ItemInfo, kind: number) {
    super('jpxbAwardItem.ExportJson')
    const cell = this.getChildByName('cell')
    if (kind === HUNTTYPE.patterns) {
      const icon = newPatternIcon(find.templateId, { inList: true, glowFrom: 5 })
      if (icon) cell.addChild(icon).setPosition(38, 42)
      icon?.showEffect()
      return
    }
    const grid = cell.addChild(app.uiFactory.newItemGrid({ swallow: false }))
    grid.setNeedCheckDuiBi(true)
    grid.setInfo(find)
    grid.setPosition(-12, 0)
  }
}
