import { app } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { CompanionEquipTabPanel } from '../growth/CompanionEquipTabPanel'
import type { PartnerModule } from './PartnerModule'
import { PartnerSkillRow } from './PartnerSkillRow'

/** Unlike for mounts, the bag also shows crystals. */
export class PartnerEquipPanel extends CompanionEquipTabPanel<PartnerModule> {
  constructor(place: TabPlace<PartnerModule>) {
    super(place, 'partnerEquipPanel.ExportJson', {
      type: COMMONSTATICTYPE.style_Partner,
      firstCategory: CATEGORYTYPE.PARTNER_MOE,
      bagType: BAGTYPE.partner,
      wornBagType: BAGTYPE.partnerWorn,
      wear: (itemId) => app.upgSysInfoMessageSender.sendPartnerWearEquip(itemId),
    })
    this.findChild('skillNode')?.addChild(new PartnerSkillRow())
  }
}
