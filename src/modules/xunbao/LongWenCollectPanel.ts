import { gameData } from '../../core/app'
import type { LongWenCollectTemplateInfo } from '../../data/tables/LongWenCollectTemplateInfo'
import { COPYTYPE } from '../../data/types/CopyType'
import { RowList } from '../../ui/lists/RowList'
import { BasePanel } from '../../ui/panels/BasePanel'
import { LongWenCollectItem } from './LongWenCollectItem'
import type { fuwenTotalPreviewPanel } from './LongWenCollectPanel.layout'

const IN_A_ROW = 4

/** The dragon patterns that can be found. Later tiers appear as the player climbs the tower. */
export class LongWenCollectPanel extends BasePanel<typeof fuwenTotalPreviewPanel> {
  constructor() {
    super('fuwenTotalPreviewPanel.ExportJson')
    const { longWenCollectTemplateList } = gameData.templates
    const shown = shownTiers()
    const tiers = longWenCollectTemplateList.getTypeList().filter((tier) => tier <= shown)
    const rows = tiers.flatMap((tier) => inRows(longWenCollectTemplateList.getListByType(tier) ?? []))
    new RowList(this.getChildByName('scrollView'), (row: Row) => new LongWenCollectItem(row)).show(rows)
  }
}

type Row = readonly LongWenCollectTemplateInfo[]
/** Incomplete rows are left out. */
const inRows = (patterns: Row): Row[] =>
  Array.from({ length: Math.floor(patterns.length / IN_A_ROW) }, (_, i) =>
    patterns.slice(i * IN_A_ROW, (i + 1) * IN_A_ROW),
  )

/** Returns the number of visible tiers: those before the next one from the tower, and at least one. */
function shownTiers() {
  const { templates, vipInfo } = gameData
  const stage = vipInfo.copyCounts[COPYTYPE.COPY_LONG_WEN]?.maxMissionId
  if (!stage) return 1
  const next = templates.longWenCollectTemplateList.getTypeByMissionId(stage)
  // Players who have passed the last one see all of them.
  return next === undefined ? Number.POSITIVE_INFINITY : Math.max(1, next - 1)
}
