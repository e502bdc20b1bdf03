import type { TabPlace } from '../../ui/panels/TabPlace'
import { JYSGItemViewFirst } from './JYSGItemViewFirst'
import type { JYSGModule } from './JYSGModule'
import { JYSGTabPanel } from './JYSGTabPanel'

/** Raises defence to get more experience. */
export class JYSGTabPanelFirst extends JYSGTabPanel {
  constructor(place: TabPlace<JYSGModule>) {
    super(place, {
      skillId: 7200,
      effect: '击杀怪物的经验值提高',
      share: '30%',
      moneyIcon: 'iconNew/ui_moneyIcon2.png',
      ItemView: JYSGItemViewFirst,
    })
  }
}
