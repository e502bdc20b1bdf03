import { gameData } from '../../core/app'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { HuanhuaTabPanel } from '../growth/HuanhuaTabPanel'
import type { Look } from '../growth/Looks'
import { partnerLooks } from '../growth/partnerLooks'
import type { PartnerModule } from './PartnerModule'

/** Returns a message if the player lacks another look that this one requires. */
const refusal = (look: Look) => (gameData.fashionInfo.hasNeeded(look) ? undefined : '需要激活前置伙伴')

/** The looks of the partner. */
export class PartnerHuanhuaPanel extends HuanhuaTabPanel<PartnerModule> {
  constructor(place: TabPlace<PartnerModule>) {
    super(place, 'partnerHuanhuaPanel.ExportJson', {
      looks: partnerLooks,
      captions: { activate: '激活', rise: '升阶', full: '已满阶' },
      priceTitles: ['激活消耗', '升阶消耗'],
      rows: { count: 7, nameWidth: 70, valueWidth: 70 },
      showsStage: true,
      refusal,
    })
  }
}
