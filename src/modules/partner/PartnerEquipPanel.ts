import { app } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { CompanionEquipTabPanel } from '../growth/CompanionEquipTabPanel'
import type { PartnerModule } from './PartnerModule'
import { PartnerSkillRow } from './PartnerSkillRow'

/** Crystals lie in the same bag, and are shown there. */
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
