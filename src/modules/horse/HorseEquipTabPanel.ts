import { app } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { CompanionEquipTabPanel } from '../growth/CompanionEquipTabPanel'
import type { HorseModule } from './HorseModule'

/** Part of the agreed interface, not called yet. */
export class HorseEquipTabPanel extends CompanionEquipTabPanel<HorseModule> {
  constructor(place: TabPlace<HorseModule>) {
    super(place, 'horseEquipNewPanel.ExportJson', {
      type: COMMONSTATICTYPE.style_Horse,
      firstCategory: CATEGORYTYPE.HORSE_CLAW,
      bagType: BAGTYPE.horse,
      wornBagType: BAGTYPE.horseWorn,
      isListed: ({ category }) => category !== CATEGORYTYPE.HORSE_SHUIJING,
      wear: (itemId) => app.upgSysInfoMessageSender.sendHorseWearEquip(itemId),
    })
  }
}
