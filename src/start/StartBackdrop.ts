import { app, gameData } from '../core/app'
import type { NxSprite } from '../ui/display/NxSprite'

/** A picture behind the steps between the login view and the game, so that none of them leaves a dark screen. */
export class StartBackdrop {
  private sprite: NxSprite | undefined

  /** The picture before it stays until this one is there. */
  show(picture: string, shown?: () => void) {
    const before = this.sprite
    const sprite = app.uiFactory.newNxSprite()
    this.sprite = sprite
    app.layerManager.backgroundLayer.addChild(sprite)
    sprite.loadOutPic(picture, () => {
      cover(sprite)
      before?.dispose()
      shown?.()
    })
  }
  hide() {
    this.sprite?.dispose()
    this.sprite = undefined
  }
}

/** Fills the screen from the bottom on. */
function cover(sprite: NxSprite) {
  const { screenWidth, screenHeight, GAME_SCALE } = gameData
  const { width, height } = sprite
  if (!width) return
  sprite.setAnchorPoint(0.5, 0)
  sprite.setPosition(screenWidth / 2 / GAME_SCALE, 0)
  sprite.setScale(Math.max(screenWidth / width, screenHeight / height) / GAME_SCALE)
}
