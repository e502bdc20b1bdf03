import type { ByteArray } from '../../core/ByteArray'
import { print } from '../../core/log'
import { MapMonsterTemplateInfo } from './MapMonsterTemplateInfo'
import { OrderedTemplateList } from './OrderedTemplateList'

export class MapMonsterTemplateList extends OrderedTemplateList<typeof MapMonsterTemplateInfo> {
  constructor() {
    super(MapMonsterTemplateInfo)
  }

  override init(data: ByteArray) {
    this.recordsInOrder.length = 0
    super.init(data)
  }

  /** Returns the monsters of a map by monster id, in ascending order. */
  getMonsterListByMapId(mapId: number): ReadonlyMap<number, MapMonsterTemplateInfo> | undefined {
    if (!this.isComplete) print('The monsters of a map were requested before their table was loaded', mapId)
    const monsters = this.recordsInOrder.filter((monster) => monster.mapId === mapId)
    if (!monsters.length) return undefined
    return new Map(monsters.sort((a, b) => a.monsterId - b.monsterId).map((monster) => [monster.monsterId, monster]))
  }
}
