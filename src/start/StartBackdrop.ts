import { app, gameData } from '../core/app'
import type { NxSprite } from '../ui/display/NxSprite'

/** A picture behind the steps between the login view and the game, so that the screen is never dark. */
export class StartBackdrop {
  /** Newest last. Older ones stay until a newer one is loaded. */
  private readonly sprites: NxSprite[] = []

  /** `shown` is called even if the picture could not be loaded. */
  show(picture: string, shown?: () => void) {
    const sprite = app.uiFactory.newNxSprite()
    this.sprites.push(sprite)
    app.layerManager.backgroundLayer.addChild(sprite)
    sprite.loadOutPic(picture, () => {
      if (sprite.width) this.replaceBy(sprite)
      shown?.()
    })
  }
  private replaceBy(sprite: NxSprite) {
    cover(sprite)
    for (const before of this.sprites.splice(0, this.sprites.indexOf(sprite))) before.dispose()
  }
  hide() {
    for (const sprite of this.sprites.splice(0)) sprite.dispose()
  }
}

/** Fills the screen, starting at the bottom. */
function cover(sprite: NxSprite) {
  const { screenWidth, screenHeight, screenEdge, GAME_SCALE } = gameData
  const { width, height } = sprite
  sprite.setAnchorPoint(0.5, 0)
  sprite.setPosition(screenWidth / 2 / GAME_SCALE, 0)
  sprite.setScale(Math.max((screenWidth + 2 * screenEdge) / width, screenHeight / height) / GAME_SCALE)
}
