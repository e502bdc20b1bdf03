import type { TabPlace } from '../../ui/panels/TabPlace'
import { JYSGItemView } from './JYSGItemView'
import type { JYSGModule } from './JYSGModule'
import { JYSGTabPanel } from './JYSGTabPanel'

/** Raises skills to get more damage. */
export class JYSGTabPanelSecond extends JYSGTabPanel {
  constructor(place: TabPlace<JYSGModule>) {
    super(place, {
      skillId: 7210,
      effect: '所有技能的伤害提升',
      share: '20%',
      moneyIcon: 'iconNew/ui_jinghua.png',
      ItemView: JYSGItemView,
    })
  }
}
