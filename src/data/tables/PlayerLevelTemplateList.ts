import { KeyedTemplateList } from './KeyedTemplateList'
import { PlayerLevelTemplateInfo } from './PlayerLevelTemplateInfo'

export class PlayerLevelTemplateList extends KeyedTemplateList<typeof PlayerLevelTemplateInfo> {
  constructor() {
    super(PlayerLevelTemplateInfo, ({ level }) => level)
  }

  get maxLevel() {
    return Math.max(0, ...this.records.keys())
  }
  getInfo(level: number) {
    return this.records.get(level)
  }
}
