import { app, gameData } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { onPress } from '../../ui/display/onPress'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { StrengthenTabPanel } from '../growth/StrengthenTabPanel'
import { PartnerBreakPreviewPanel } from './PartnerBreakPreviewPanel'
import type { PartnerModule } from './PartnerModule'

export class PartnerStrengthenPanel extends StrengthenTabPanel<PartnerModule> {
  constructor(place: TabPlace<PartnerModule>) {
    const { horseStrengthenTemplateList, partnerBreakTemplateList } = gameData.templates
    super(place, 'partnerStrengthenPanel.ExportJson', {
      category: CATEGORYTYPE.PARTNER_MOE,
      crystal: CATEGORYTYPE.PARTNER_SHUIJING,
      worn: BAGTYPE.partnerWorn,
      materials: BAGTYPE.partner,
      help: app.descriptionTable.getDescription('shicong1'),
      info: gameData.upgSysTotalInfo.partnerInfo,
      levelRow: (level) => horseStrengthenTemplateList.getPartnerTempInfo(level),
      breakRow: (level) => partnerBreakTemplateList.getItem(level),
      strengthen: ({ id }, materials, isBreakthrough) =>
        app.upgSysInfoMessageSender.sendPartnerEquipStrengthen(id, materials, isBreakthrough),
    })
    const preview = this.findChild('previewImg')
    if (preview) onPress(preview, () => new PartnerBreakPreviewPanel().show())
  }
}
