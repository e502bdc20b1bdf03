import type { ByteArray } from '../../core/ByteArray'
import { KeyedTemplateList } from './KeyedTemplateList'
import { MapTemplateInfo } from './MapTemplateInfo'

export class MapTemplateList extends KeyedTemplateList<typeof MapTemplateInfo> {
  constructor() {
    super(MapTemplateInfo, ({ mapId }) => mapId)
  }

  override init(data: ByteArray) {
    this.records.clear()
    super.init(data)
  }

  getMapTemplate(mapId: number) {
    return this.records.get(mapId)
  }
  /** By map id, ascending. */
  get _worldMapList(): ReadonlyMap<number, MapTemplateInfo> {
    return new Map([...this.records].filter(([, map]) => map.isShowWorldMap))
  }
}
