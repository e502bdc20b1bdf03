import type { PartnerBreakTemplateInfo } from '../../data/tables/PartnerBreakTemplateInfo'
import { NxNode } from '../../ui/display/NxNode'
import { getBreakNeedName, getStageName } from '../growth/stageName'
import type { partnerBreakPreviewItem } from './PartnerBreakPreviewPanel.layout'

const numbers = [0, 1, 2] as const

/** A breakthrough: the levels before and after it, and the required pieces. */
export class PartnerBreakPreviewItem extends NxNode<typeof partnerBreakPreviewItem> {
  constructor({ level, breakItems }: PartnerBreakTemplateInfo) {
    super('partnerBreakPreviewItem.ExportJson')
    this.getChildByName('curStageLabel').setString(getStageName(level - 1))
    this.getChildByName('nextStageLabel').setString(getStageName(level))
    // All six slots need the same pieces.
    const [needs = []] = breakItems
    for (const i of numbers) {
      const need = needs[i]
      this.getChildByName(`lockImg${i}`).setVisible(!need)
      this.getChildByName(`itemDesc${i}`).setString(need ? getBreakNeedName(need) : '')
    }
  }
}
