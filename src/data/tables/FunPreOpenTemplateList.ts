import { FunPreOpenTemplateInfo } from './FunPreOpenTemplateInfo'
import { KeyedTemplateList } from './KeyedTemplateList'

export class FunPreOpenTemplateList extends KeyedTemplateList<typeof FunPreOpenTemplateInfo> {
  constructor() {
    super(FunPreOpenTemplateInfo, ({ id }) => id)
  }

  /** Returns the function to announce at a level. */
  getPreTemplate(level: number) {
    return this.findRecord(({ startLevel, endLevel }) => startLevel <= level && level < endLevel)
  }
  /** Returns the function that a level unlocks. */
  getOpenTemplate(level: number) {
    return this.findRecord(({ endLevel }) => endLevel === level)
  }
}
