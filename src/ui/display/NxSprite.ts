import { type Rectangle, Texture } from 'pixi.js'
import { app } from '../../core/app'
import { spriteFrameCache } from '../../platform/engine/SpriteFrameCache'
import { textureCache } from '../../platform/engine/TextureCache'
import { NxNode } from './NxNode'

/** Shows one picture: a frame of a sheet, by its name, or a separate file, by its path. */
export class NxSprite extends NxNode {
  protected texture: Texture = Texture.EMPTY
  /** Path of the separate picture that is shown or still loading. */
  private picturePath: string | undefined

  constructor() {
    super()
    this.setAnchorPoint(0.5, 0.5)
  }

  /** An unknown frame changes nothing. */
  setFrame(name: string) {
    const frame = spriteFrameCache.get(name)
    if (!frame) return
    this.releasePicture()
    this.showPicture(frame)
  }

  /** Shows a separate picture that is loaded already. Shows nothing if it is missing. */
  loadTexture(path: string) {
    this.showPicture(textureCache.get(path) ?? Texture.EMPTY)
  }

  /** Removes the picture. The node then has no size. */
  clearFrame() {
    this.showPicture(Texture.EMPTY)
  }

  /** Loads and shows a picture of the skin folder. Calls `done` when it is shown. */
  loadOutPic(name: string, done?: () => void) {
    this.loadPicture(app.resourcePaths.getOutpicSource(name), done)
  }
  /**
   * Loads and shows a separate picture. `releaseType` says how long the loader keeps it after its last use. If `toFront`
   * is true, it is loaded before all waiting pictures.
   */
  loadPicture(path: string, done?: () => void, releaseType?: number, toFront?: boolean) {
    this.clearOutPic()
    this.picturePath = path
    app.loadManager.loadWidgetTexture(this, path, done, releaseType, toFront)
  }
  /** Whether a separate picture is still loading. */
  get isAwaited() {
    return this.picturePath !== undefined && this.texture === Texture.EMPTY
  }
  clearOutPic() {
    if (this.releasePicture()) this.clearFrame()
  }
  /** Releases the separate picture, even if it is still loading. Returns false if there is none. */
  private releasePicture() {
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

  /** Returns the sprite to its pool. */
  override dispose() {
    this.clearOutPic()
    app.displayPool.put(this)
  }
  /** Disposes of the sprite for good, without the pool. */
  destroy() {
    super.dispose()
  }
  override resetForReuse() {
    super.resetForReuse()
    this.clearFrame()
  }
}
