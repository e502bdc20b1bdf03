import { FunPreOpenTemplateInfo } from './FunPreOpenTemplateInfo'
import { KeyedTemplateList } from './KeyedTemplateList'

export class FunPreOpenTemplateList extends KeyedTemplateList<typeof FunPreOpenTemplateInfo> {
  constructor() {
    super(FunPreOpenTemplateInfo, ({ id }) => id)
  }

  /** What comes next for a player of the level. */
  getPreTemplate(level: number) {
    return this.findRecord(({ startLevel, endLevel }) => startLevel <= level && level < endLevel)
  }
  /** What the level opens. */
  getOpenTemplate(level: number) {
    return this.findRecord(({ endLevel }) => endLevel === level)
  }
}
