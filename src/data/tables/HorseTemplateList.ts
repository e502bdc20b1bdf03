import { reportOnce } from '../../core/log'
import { addToGroup } from './addToGroup'
import { HorseTemplateInfo } from './HorseTemplateInfo'
import { KeyedTemplateList } from './KeyedTemplateList'
import { pairKey } from './pairKey'

/** The number of levels in each stage. */
export const HORSE_LEVELS = 10

/** The levels of the mount. An overall level is the stage times ten plus the level within the stage. */
export class HorseTemplateList extends KeyedTemplateList<typeof HorseTemplateInfo> {
  /** The look of each stage, taken from the stage's first row. */
  private readonly changeStyleList: number[] = []
  private readonly byStyle = new Map<number, HorseTemplateInfo[]>()

  constructor() {
    super(HorseTemplateInfo, ({ stage, level }) => pairKey(stage, level))
  }

  protected override add(row: HorseTemplateInfo) {
    super.add(row)
    this.changeStyleList[row.stage] ??= row.changeStyle
    addToGroup(this.byStyle, row.changeStyle, row)
  }

  getItem(stage: number, level: number) {
    return this.records.get(pairKey(stage, level))
  }
  getNextItem(stage: number, level: number) {
    return (level < HORSE_LEVELS && this.getItem(stage, level + 1)) || this.getItem(stage + 1, 1)
  }

  getChangeStyleList(): readonly (number | undefined)[] {
    return this.changeStyleList
  }
  getFashionIdList(changeStyle: number) {
    const rows = this.byStyle.get(changeStyle)
    if (!rows) reportOnce('No level of the mount has the look', changeStyle)
    return rows
  }

  getStageByLevel(level: number) {
    return Math.ceil(level / HORSE_LEVELS) - 1
  }
  getActLevel(level: number) {
    return level % HORSE_LEVELS || HORSE_LEVELS
  }
  getHorseNameByLevel(level: number) {
    return this.getItem(this.getStageByLevel(level), this.getActLevel(level))?.name ?? ''
  }
}
