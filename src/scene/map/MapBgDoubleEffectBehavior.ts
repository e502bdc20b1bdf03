import { app } from '../../core/app'
import type { MapTemplateInfo } from '../../data/tables/MapTemplateInfo'
import type { NxNode } from '../../ui/display/NxNode'
import { MapBgBaseBehavior } from './MapBgBaseBehavior'
import { MapBgEffects } from './MapBgEffects'
import { MapBgStrip } from './MapBgStrip'

/** The whole background and its effects move past, for maps that are travelling themselves. */
export class MapBgDoubleEffectBehavior extends MapBgBaseBehavior {
  constructor(
    map: MapTemplateInfo,
    private readonly effectLayer: NxNode,
  ) {
    super(map)
  }

  protected override bgCompleteHandler() {
    super.bgCompleteHandler()
    const { width } = this.bgSprite
    const strip = this.addChild(new MapBgStrip(width))
    strip.addChild(this.bgSprite)
    const second = strip.addChild(app.uiFactory.newNxSprite())
    second.setPositionX(width)
    this.loadBgPic(second)
    this.keep(this.effectLayer.addChild(new MapBgEffects(this.map.mapId, this.bgSprite)))
  }
}
