import { gameData } from '../../core/app'
import type { LongWenCollectTemplateInfo } from '../../data/tables/LongWenCollectTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../../ui/display/NxNode'
import { legibleColor } from '../../ui/text/legibleColor'
import type { fuwenPreviewItem } from './LongWenCollectPanel.layout'
import { newPatternIcon } from './newPatternIcon'

const places = [1, 2, 3, 4] as const

/** Four dragon patterns with their names. */
export class LongWenCollectItem extends NxNode<typeof fuwenPreviewItem> {
  constructor(patterns: readonly LongWenCollectTemplateInfo[]) {
    super('fuwenPreviewItem.ExportJson')
    for (const [i, place] of places.entries()) {
      const { templateId = 0, quality } = patterns[i] ?? {}
      const icon = newPatternIcon(templateId, { showTip: false })
      if (icon) this.getChildByName(`cell${place}`).addChild(icon)
      const label = this.getChildByName(`infoLabel${place}`)
      label.setString(gameData.templates.itemTemplateList.getItem(templateId)?.name ?? '')
      label.setColor(legibleColor(COLORTYPE.getColorByQuality(quality), COLORTYPE.brown))
    }
  }
}
