import { app } from '../../core/app'
import type { MapTemplateInfo } from '../../data/tables/MapTemplateInfo'
import { NxNode } from '../../ui/display/NxNode'
import type { NxSprite } from '../../ui/display/NxSprite'
import { fillWindow } from './fillWindow'

/** The far background of a map: a picture that fills the window and does not move with the map. */
export class MapBgBaseBehavior extends NxNode {
  protected readonly bgSprite = this.addChild(app.uiFactory.newNxSprite())
  private bgPicture = ''

  constructor(protected readonly map: MapTemplateInfo) {
    super()
  }

  startPlay() {
    this.updateBgPic(this.map.bgPicture)
  }
  protected updateBgPic(name: string) {
    if (name === this.bgPicture) return
    this.bgPicture = name
    this.bgSprite.clearOutPic()
    if (name) this.loadBgPic(this.bgSprite, () => this.bgSprite.width && this.bgCompleteHandler())
  }
  protected loadBgPic(sprite: NxSprite, done?: () => void) {
    sprite.loadPicture(`res/imgs/map/${this.bgPicture}.jpg`, done)
  }
  /** Called when the picture is loaded and its size is known. */
  protected bgCompleteHandler() {
    fillWindow(this, this.bgSprite)
  }
}
