import { app, gameData } from '../../core/app'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import type { Point } from '../../platform/engine/EngineNode'
import { platform } from '../../platform/Platform'
import { NxNode } from '../../ui/display/NxNode'

const SIZE = 1.2
/** Somewhere beside the point, and higher. */
const SPREAD = { x: 60, y: 100, lift: 20 }

/** The name of a skill, which bursts in beside the own role. It comes from the `SceneEffectCache` and goes back there. */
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

  /** The point is in pixels of the map, y down. */
  play({ x, y }: Readonly<Point>) {
    this.frames = 0
    this.nameImage.setOpacity(0)
    this.setPosition(x + platform.random() * SPREAD.x, SPREAD.lift + platform.random() * SPREAD.y - y)
    app.layerManager.floatTextLayer.addChild(this)
    this.everyFrame(this.shrink)
  }
  private shrink(_seconds: number, frames: number) {
    const scale = COMMONSTATICTYPE.skillNameScaleList[this.frames]
    if (!scale) return this.stop()
    this.nameImage.setScale(scale * SIZE)
    this.nameImage.setOpacity((this.frames * 255) / app.ticker.frames20)
    this.frames += frames
  }
  private stop() {
    app.ticker.removeFrameCallback(this.shrink, this)
    this.removeFromParent()
    gameData.sceneEffectCache.pushBackSkillName(this)
  }
}
