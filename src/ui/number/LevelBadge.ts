import { app } from '../../core/app'
import type { EngineNode } from '../../platform/engine/EngineNode'
import { ImageNumberLabel } from './ImageNumberLabel'

const OWN = 1
const NUMBER_STYLE = 6
const NUMBER_SCALE = 0.8
const NUMBER_SHIFT = 4

/** The level of a role or a monster beside its head. It hangs into a container without being a node itself. */
export class LevelBadge {
  private readonly background = app.uiFactory.newNxSprite()
  private readonly number = new ImageNumberLabel()
  private level = -1

  constructor(
    private readonly container: EngineNode,
    private readonly depth = 0,
    /** 1 for roles, anything else for monsters. */
    private readonly kind = OWN,
    scale = 1,
    flipped = false,
  ) {
    this.background.setFrame(kind === OWN ? 'sceneIconNew/ui_selfLevelBg.png' : 'sceneIconNew/ui_monsterLevelBg.png')
    if (flipped) this.background.setScaleX(-1)
    else this.background.setScale(scale)
    this.number.setType(NUMBER_STYLE, undefined, NUMBER_SCALE * scale)
    this.move(0, 0)
  }

  setLevel(level: number) {
    if (level === this.level) return
    this.level = level
    this.number.setNumber(level)
  }
  /** Roles from career level 4 on have a finer one. */
  setBg(fine: boolean) {
    if (this.kind !== OWN) return
    this.background.setFrame(fine ? 'sceneIconNew/ui_selfLevelBg.png' : 'sceneIconNew/ui_selfLevelBg2.png')
  }

  move(x: number, y: number) {
    this.background.setPosition(x, y)
    this.number.setPosition(x + (this.kind === OWN ? NUMBER_SHIFT : -NUMBER_SHIFT), y)
  }

  show() {
    if (!this.background.getParent()) this.container.addChild(this.background, this.depth)
    if (!this.number.getParent()) this.container.addChild(this.number, this.depth + 2)
  }
  hide() {
    this.background.removeFromParent()
    this.number.removeFromParent()
  }
  dispose() {
    this.background.dispose()
    this.number.dispose()
  }
}
