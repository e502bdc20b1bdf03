import type { EngineNode } from '../../platform/engine/EngineNode'
import { NxSprite } from '../display/NxSprite'
import { ImageNumberLabel } from './ImageNumberLabel'

/** From this career level on, roles have a better badge. */
export const FINE_CAREER_LEVEL = 4
const NUMBER_STYLE = 6
const NUMBER_SCALE = 0.8
const NUMBER_SHIFT = 4

/**
 * The level of a role or monster beside its head. It consists of two nodes in a container and is disposed of with that.
 * Hidden until `show` is called.
 */
export class LevelBadge {
  private readonly background = new NxSprite()
  private readonly number = new ImageNumberLabel()
  private readonly isMonster: boolean
  private level = -1

  constructor(container: EngineNode, depth = 0, { isMonster = false, scale = 1, isMirrored = false } = {}) {
    this.isMonster = isMonster
    this.background.setFrame(isMonster ? 'sceneIconNew/ui_monsterLevelBg.png' : 'sceneIconNew/ui_selfLevelBg.png')
    if (isMirrored) this.background.setScaleX(-1)
    else this.background.setScale(scale)
    this.number.setType(NUMBER_STYLE, undefined, NUMBER_SCALE * scale)
    container.addChild(this.background, depth)
    container.addChild(this.number, depth + 2)
    this.move(0, 0)
    this.hide()
  }

  setLevel(level: number) {
    if (level === this.level) return
    this.level = level
    this.number.setNumber(level)
  }
  /** Sets the background. Monsters have only one. */
  setBg(fine: boolean) {
    if (!this.isMonster)
      this.background.setFrame(fine ? 'sceneIconNew/ui_selfLevelBg.png' : 'sceneIconNew/ui_selfLevelBg2.png')
  }

  move(x: number, y: number) {
    this.background.setPosition(x, y)
    this.number.setPosition(x + (this.isMonster ? -NUMBER_SHIFT : NUMBER_SHIFT), y)
  }

  show() {
    this.setVisible(true)
  }
  hide() {
    this.setVisible(false)
  }
  private setVisible(visible: boolean) {
    this.background.setVisible(visible)
    this.number.setVisible(visible)
  }
  dispose() {
    this.background.dispose()
    this.number.dispose()
  }
}
