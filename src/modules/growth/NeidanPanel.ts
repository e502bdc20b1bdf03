import { gameData } from '../../core/app'
import type { HorseNeidanTemplateInfo } from '../../data/tables/HorseNeidanTemplateInfo'
import { RowList } from '../../ui/lists/RowList'
import { BasePanel } from '../../ui/panels/BasePanel'
import { type Eater, NeidanItem } from './NeidanItem'
import type { horseNeidanPanel, partnerNeidanPanel } from './NeidanPanel.layout'

type PillLayout = typeof horseNeidanPanel | typeof partnerNeidanPanel

/** All pills for a mount or a partner. */
export class NeidanPanel extends BasePanel<PillLayout> {
  constructor(layoutName: PillLayout['name'], eater: Eater) {
    super(layoutName)
    const list = this.getChildByName('scrollView__1')
    new RowList(list, (pill: HorseNeidanTemplateInfo) => new NeidanItem(pill, eater)).show(
      gameData.templates.horseNeidanTemplateList.getTypeList(eater.info.type) ?? [],
    )
  }
}
