import { type Rectangle, Texture } from 'pixi.js'
import { app } from '../../core/app'
import { spriteFrameCache } from '../../platform/engine/SpriteFrameCache'
import { textureCache } from '../../platform/engine/TextureCache'
import { NxNode } from './NxNode'

/** Shows one picture: a frame of a sheet by its name, or a loose picture by its path. */
export class NxSprite extends NxNode {
  protected texture: Texture = Texture.EMPTY
  /** Path of the loose picture that is shown or awaited. */
  private picturePath: string | undefined

  constructor() {
    super()
    this.setAnchorPoint(0.5, 0.5)
  }

  /** An unknown frame changes nothing. */
  setFrame(name: string) {
    const frame = spriteFrameCache.get(name)
    if (!frame) return
    this.letGo()
    this.showPicture(frame)
  }

  /** A picture that the loader has brought; nothing is shown for one that it could not bring. */
  loadTexture(path: string) {
    this.showPicture(textureCache.get(path) ?? Texture.EMPTY)
  }

  /** Shows nothing, with no size. */
  clearFrame() {
    this.showPicture(Texture.EMPTY)
  }

  /** A picture of the skin folder; `done` follows when it is shown. */
  loadOutPic(name: string, done?: () => void) {
    this.loadPicture(app.resourcePaths.getOutpicSource(name), done)
  }
  /** Any loose picture; `releaseType` says how long the loader keeps it after nobody shows it any more. */
  loadPicture(path: string, done?: () => void, releaseType?: number) {
    this.clearOutPic()
    this.picturePath = path
    app.loadManager.loadWidgetTexture(this, path, done, releaseType)
  }
  /** Whether a loose picture is still on its way. */
  get isAwaited() {
    return this.picturePath !== undefined && this.texture === Texture.EMPTY
  }
  clearOutPic() {
    if (this.letGo()) this.clearFrame()
  }
  /** Gives the loose picture back, which may still be on its way; false if there is none. */
  private letGo() {
    if (!this.picturePath) return false
    app.loadManager.releaseWidgetQuote(this.picturePath, this)
    this.picturePath = undefined
    return true
  }

  protected showPicture(texture: Texture) {
    if (texture === this.texture) return
    this.texture = texture
    this.showTexture(texture)
    this.fit(texture.orig)
  }
  protected fit({ width, height }: Rectangle) {
    this.setContentSize(width, height)
  }

  /** Back to the pool that it came from. */
  override dispose() {
    this.clearOutPic()
    app.displayPool.put(this)
  }
  /** For good. */
  destroy() {
    super.dispose()
  }
  override resetForReuse() {
    super.resetForReuse()
    this.clearFrame()
  }
}
