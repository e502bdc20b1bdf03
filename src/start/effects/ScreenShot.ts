import { BlurFilter, type Texture } from 'pixi.js'
import { NxSprite } from '../../ui/display/NxSprite'

/** A blurred picture of the scene at one moment. */
export class ScreenShot extends NxSprite {
  constructor(texture: Texture) {
    super()
    this.showPicture(texture)
    this.view.filters = [new BlurFilter({ strength: 6 })]
  }
  override dispose() {
    this.view.filters = []
    this.texture.destroy(true)
    this.destroy()
  }
}
