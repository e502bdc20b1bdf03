import type { TabPlace } from '../../ui/panels/TabPlace'
import { JYSGItemViewThree } from './JYSGItemViewThree'
import type { JYSGModule } from './JYSGModule'
import { JYSGTabPanel } from './JYSGTabPanel'

/** Defeats bosses to get more damage against bosses. */
export class JYSGTabPanelThree extends JYSGTabPanel {
  constructor(place: TabPlace<JYSGModule>) {
    super(place, {
      skillId: 7220,
      effect: '人物对所有野外boss伤害增加',
      share: '10%',
      moneyIcon: 'iconNew/ui_moneyIcon1.png',
      ItemView: JYSGItemViewThree,
    })
  }
}
