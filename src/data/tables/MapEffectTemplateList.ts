import type { ByteArray } from '../../core/ByteArray'
import { MapEffectTemplateInfo } from './MapEffectTemplateInfo'
import { OrderedTemplateList } from './OrderedTemplateList'

export class MapEffectTemplateList extends OrderedTemplateList<typeof MapEffectTemplateInfo> {
  constructor() {
    super(MapEffectTemplateInfo)
  }

  override init(data: ByteArray) {
    this.recordsInOrder.length = 0
    super.init(data)
  }

  getEffectsByMap(mapId: number, kind = 1) {
    return this.recordsInOrder.filter((effect) => effect.mapId === mapId && effect.effectKind === kind)
  }
}
