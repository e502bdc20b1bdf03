import { app, gameData } from '../../core/app'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import type { Point } from '../../platform/engine/EngineNode'
import { platform } from '../../platform/Platform'
import { NxNode } from '../../ui/display/NxNode'

const FULL_SCALE = 1.2
/** Range of the random offset from the given point. */
const SPREAD = { x: 60, y: 100, lift: 20 }
/** Distance between two visible names. */
const LINE_HEIGHT = SPREAD.y / 2

/**
 * The name of a skill, which appears beside the own role. Instances come from the `SceneEffectCache` and return there.
 */
export class SkillNamePopup extends NxNode {
  private readonly nameImage
  private frames = 0

  constructor() {
    super()
    this.addChild(app.uiFactory.newNxSprite()).setFrame('scene/ui_skillBg.png')
    this.nameImage = this.addChild(app.uiFactory.newNxSprite())
  }
  setSkillNameImage(skillId: number) {
    this.nameImage.setFrame(`scene/${gameData.templates.skillTemplateList.getSkillIcon(skillId)}.png`)
  }

  /** The point is in pixels of the map, with y pointing down. */
  play({ x, y }: Readonly<Point>) {
    this.frames = 0
    this.nameImage.setOpacity(0)
    const { floatTextLayer } = app.layerManager
    const shown = floatTextLayer.children.filter((node) => node instanceof SkillNamePopup)
    const last = shown.pop()
    // Only two names have room.
    for (const older of shown) older.stop()
    const lowest = SPREAD.lift - y
    this.setPosition(x + platform.random() * SPREAD.x, lowest + heightBeside(last && last.y - lowest))
    floatTextLayer.addChild(this)
    this.everyFrame(this.shrink)
  }
  private shrink(_seconds: number, frames: number) {
    const scale = COMMONSTATICTYPE.skillNameScaleList[this.frames]
    if (!scale) return this.stop()
    this.nameImage.setScale(scale * FULL_SCALE)
    this.nameImage.setOpacity((this.frames * 255) / app.ticker.frames20)
    this.frames += frames
  }
  private stop() {
    app.ticker.removeFrameCallback(this.shrink, this)
    this.removeFromParent()
    gameData.sceneEffectCache.pushBackSkillName(this)
  }
}

/** Returns a random height in the range, at least one line away from the last name. */
function heightBeside(taken = Number.NEGATIVE_INFINITY) {
  const below = Math.min(SPREAD.y, taken - LINE_HEIGHT)
  const above = Math.max(0, taken + LINE_HEIGHT)
  return below > 0 ? platform.random() * below : above + platform.random() * (SPREAD.y - above)
}
