import { app, gameData } from '../../core/app'
import { Ties } from '../../core/Ties'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import type { EngineNode } from '../../platform/engine/EngineNode'
import { platform } from '../../platform/Platform'
import type { ImageNumberLabel } from '../../ui/number/ImageNumberLabel'

/** The attacker, or `ownLoss` for damage to the own role. */
export const DamageSource = { ownRole: 1, ownPet: 2, ownLoss: 4 } as const

/** The styles of the digits. */
const styles: Record<number, number> = {
  [DamageSource.ownRole]: 103,
  [DamageSource.ownPet]: 104,
  [DamageSource.ownLoss]: 101,
}
const LARGE_SCALE = 1.5
const FIRST_SIZE = 0.4

/** A number that appears over a fighter, rises and shrinks. Disposes of itself. */
export class DamageNumber {
  private readonly ties = new Ties(this)
  private readonly driftX = platform.random() * 8 - 4
  private readonly driftY = -platform.random() * 3
  private numberView: ImageNumberLabel | undefined
  private text = ''
  private style = 0
  private size = 1
  private x = 0
  private y = 0
  private frames = 0

  constructor(private readonly container: EngineNode) {}

  setData(value: number, kind: number, source: number) {
    this.style = styles[source] ?? 0
    this.text = String(source === DamageSource.ownLoss ? value : Math.abs(value))
    if (kind === COMMONSTATICTYPE.hitMiss) this.text = 'm'
    if (kind === COMMONSTATICTYPE.hitCrit) this.text = `b${this.text}`
    if (kind === COMMONSTATICTYPE.hitMiss || kind === COMMONSTATICTYPE.hitCrit) this.size = LARGE_SCALE
  }

  play() {
    this.numberView = gameData.sceneEffectCache.getNumView(this.text)
    this.numberView.setType(this.style)
    this.numberView.setString(this.text)
    this.numberView.setScale(FIRST_SIZE * this.size)
    this.container.addChild(this.numberView)
    this.ties.everyFrame(this.rise)
  }
  /** In pixels of the map, with y pointing down. */
  move(x: number, y: number) {
    this.x = x
    this.y = y
    this.numberView?.setPosition(x, -y)
  }

  private rise(_seconds: number, frames: number) {
    const { frames10: burst, frames20: swell, frames30: shrink, frames40: end, step6, step3, step4 } = app.ticker
    this.frames += frames
    const passed = this.frames
    if (passed < burst) {
      this.move(this.x + this.driftX, this.y + this.driftY - 4)
      this.numberView?.setScale(FIRST_SIZE * this.size + passed * step6)
    } else if (passed < swell) this.numberView?.setScale(this.size + (passed - burst) * step3)
    else if (passed < shrink) {
      this.move(this.x + this.driftX, this.y - 1)
      this.numberView?.setScale(1.3 * this.size - (passed - swell) * step4)
    } else if (passed >= end) this.dispose()
  }

  dispose() {
    this.ties.cut()
    if (this.numberView) gameData.sceneEffectCache.pushBackNumView(this.numberView)
    this.numberView = undefined
  }
}
