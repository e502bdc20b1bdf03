import type { TabPlace } from '../../ui/panels/TabPlace'
import { JYSGItemView } from './JYSGItemView'
import type { JYSGModule } from './JYSGModule'
import { JYSGTabPanel } from './JYSGTabPanel'

/** Collects good equipment to improve all equipment. */
export class JYSGTabPanelFour extends JYSGTabPanel {
  constructor(place: TabPlace<JYSGModule>) {
    super(place, {
      skillId: 7230,
      effect: '装备基础属性提高',
      share: '10%',
      moneyIcon: 'iconNew/ui_moneyIcon1.png',
      ItemView: JYSGItemView,
    })
  }
}
