import { assert } from '../../core/log'
import { KeyedTemplateList } from './KeyedTemplateList'
import { MonsterTemplateInfo } from './MonsterTemplateInfo'

const BATCH = 400

export class MonsterTemplateList extends KeyedTemplateList<typeof MonsterTemplateInfo> {
  constructor() {
    super(MonsterTemplateInfo, ({ id }) => id)
  }

  override getBatchSize() {
    return BATCH
  }

  getMonster(id: number) {
    return assert(this.records.get(id), '怪物ID:{0}，找不到对应的静态数据。', id)
  }

  // Part of the agreed interface, not called yet

  getHpBarCount(id: number) {
    return this.getMonster(id)?.hpBarCount
  }
}
