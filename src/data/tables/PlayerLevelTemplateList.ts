import { KeyedTemplateList } from './KeyedTemplateList'
import { PlayerLevelTemplateInfo } from './PlayerLevelTemplateInfo'

export class PlayerLevelTemplateList extends KeyedTemplateList<typeof PlayerLevelTemplateInfo> {
  constructor() {
    super(PlayerLevelTemplateInfo, ({ level }) => level)
  }

  get maxLevel() {
    return this.highest
  }
  getInfo(level: number) {
    return this.records.get(level)
  }
}
