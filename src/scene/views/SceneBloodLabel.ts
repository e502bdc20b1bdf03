import { app, gameData } from '../../core/app'
import { print } from '../../core/log'
import { spriteFrameCache } from '../../platform/engine/SpriteFrameCache'
import { newRectangles, reveal } from '../../platform/engine/shapes'
import { NxSprite } from '../../ui/display/NxSprite'
import type { SceneFighterInfo } from '../infos/SceneFighterInfo'

/** From back to front. */
const pictures = ['barNew/ui_sceneHpBg.png', 'barNew/ui_sceneHpTmpBar.png', 'barNew/ui_sceneHpBar.png'] as const
const [BACKGROUND, DRAINING, HEALTH] = [0, 1, 2] as const

/**
 * The health bar of a fighter. The last damage drains away behind it. A single node draws all of its pictures, which
 * are in the same sheet, because crowds have many such bars.
 */
export class SceneBloodLabel extends NxSprite {
  /** In percent. */
  curValue = 100
  /** Where the part that drains away ends, in percent. 0 = nothing drains. */
  lastValue = 0
  private readonly bars = newRectangles(pictures.length)

  constructor(private readonly info: SceneFighterInfo) {
    super()
    this.setFrame(pictures[BACKGROUND])
    this.draw(BACKGROUND, 100)
    this.listen(info, gameData.eventTypes.playerInfo_hpUpdate, this.onHpChanged)
    this.readHp()
    this.drawBars()
  }

  setShown(isShown: boolean) {
    this.setVisible(isShown)
    if (!isShown) this.stopTrailing()
  }

  private onHpChanged() {
    if (!this.info.getMaxHp()) return print('+++++++++++++最大生命值为0！+++++++++++++')
    const from = Math.max(this.lastValue, this.curValue)
    this.readHp()
    if (!this.visible) return this.stopTrailing()
    this.lastValue = from
    this.everyFrame(this.trail)
    this.drawBars()
  }
  private readHp() {
    const maxHp = this.info.getMaxHp()
    if (maxHp) this.curValue = Math.min(Math.max(Math.trunc((this.info.getHp() * 100) / maxHp), 0), 100)
  }
  private trail(_seconds: number, frames: number) {
    this.lastValue -= frames
    if (this.lastValue <= this.curValue) this.stopTrailing()
    else this.drawBars()
  }
  private stopTrailing() {
    app.ticker.removeFrameCallback(this.trail, this)
    this.lastValue = 0
    this.drawBars()
  }

  private drawBars() {
    this.draw(DRAINING, this.lastValue)
    this.draw(HEALTH, this.curValue)
    this.showShape(this.bars)
  }
  private draw(index: 0 | 1 | 2, percent: number) {
    const picture = spriteFrameCache.get(pictures[index])
    if (!picture) return
    const { width, height } = picture.orig
    const x = (this.width - width) / 2
    const y = (this.height - height) / 2
    reveal(this.bars, picture, percent / 100, { x, y, width, height }, index)
  }
}
