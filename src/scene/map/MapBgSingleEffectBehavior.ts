import type { MapTemplateInfo } from '../../data/tables/MapTemplateInfo'
import type { NxNode } from '../../ui/display/NxNode'
import type { SceneRoleList } from '../infos/SceneRoleList'
import { MapBgEffects } from './MapBgEffects'
import { MapBgSingleChangeBehavior } from './MapBgSingleChangeBehavior'

/** Also shows effects that fly past. */
export class MapBgSingleEffectBehavior extends MapBgSingleChangeBehavior {
  private effects: MapBgEffects | undefined

  constructor(
    map: MapTemplateInfo,
    roleList: SceneRoleList,
    private readonly effectLayer: NxNode,
  ) {
    super(map, roleList)
  }

  protected override bgCompleteHandler() {
    super.bgCompleteHandler()
    this.effects?.dispose()
    this.effects = this.keep(this.effectLayer.addChild(new MapBgEffects(this.map.mapId, this.bgSprite)))
  }
}
