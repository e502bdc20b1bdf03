import { gameData } from '../../core/app'
import type { PartnerBreakTemplateInfo } from '../../data/tables/PartnerBreakTemplateInfo'
import { RowList } from '../../ui/lists/RowList'
import { BasePanel } from '../../ui/panels/BasePanel'
import { PartnerBreakPreviewItem } from './PartnerBreakPreviewItem'
import type { partnerBreakPreviewPanel } from './PartnerBreakPreviewPanel.layout'

/** Lists all breakthroughs for a partner's equipment. */
export class PartnerBreakPreviewPanel extends BasePanel<typeof partnerBreakPreviewPanel> {
  constructor() {
    super('partnerBreakPreviewPanel.ExportJson')
    new RowList(
      this.getChildByName('scrollView__1'),
      (row: PartnerBreakTemplateInfo) => new PartnerBreakPreviewItem(row),
    ).show(gameData.templates.partnerBreakTemplateList.getArrayList())
  }
}
