import type { ByteArray } from '../../core/ByteArray'
import { SortedMap } from '../../core/utils/SortedMap'
import { KeyedTemplateList } from './KeyedTemplateList'
import { MapTemplateInfo } from './MapTemplateInfo'

export class MapTemplateList extends KeyedTemplateList<typeof MapTemplateInfo> {
  /** The maps that the world map shows. */
  readonly _worldMapList = new SortedMap<MapTemplateInfo>()

  constructor() {
    super(MapTemplateInfo, ({ mapId }) => mapId)
  }

  override init(data: ByteArray) {
    this.records.clear()
    this._worldMapList.clear()
    super.init(data)
  }
  protected override add(map: MapTemplateInfo) {
    super.add(map)
    if (map.isShowWorldMap) this._worldMapList.set(map.mapId, map)
  }

  getMapTemplate(mapId: number) {
    return this.records.get(mapId)
  }
}
