import { app } from '../../core/app'
import { Ties } from '../../core/Ties'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import type { Point } from '../../platform/engine/EngineNode'
import type { SceneFighterInfo } from '../infos/SceneFighterInfo'
import type { SceneMediator } from '../SceneMediator'
import { DamageNumber } from '../views/DamageNumber'

/** Pixels above the feet. */
const HEIGHT = 80
/** Frames between two numbers. */
const NUMBER_INTERVAL = 6
/** Number of lines for numbers that follow each other closely. */
const LINES = 4
const LINE_HEIGHT = 30

/** Numbers that rise over a fighter: the damage, and by whom. */
export class DamageNumberBehavior {
  private readonly ties = new Ties(this)
  private readonly waiting: DamageNumber[] = []
  private readonly place: Point = { x: 0, y: 0 }
  private wait = 0
  private line = 0

  constructor(
    private readonly fighter: SceneFighterInfo,
    private readonly mediator: SceneMediator,
  ) {}

  /** Shows one number after the other, behind those that are still waiting. `source` is a `DamageSource`. */
  init(changes: readonly number[], kinds: readonly number[], source: number) {
    if (!this.findPlace()) return
    for (const [i, change] of changes.entries()) {
      const number = newNumber(change, kinds[i] ?? COMMONSTATICTYPE.hitNormal, source)
      if (number) this.waiting.push(number)
    }
    if (this.waiting.length) this.ties.everyFrame(this.tick)
  }
  /** Shows a single number at once. */
  immediately(change: number, kind: number, source: number) {
    if (this.findPlace()) this.show(newNumber(change, kind, source))
  }

  /** Returns false if the fighter is not visible. */
  private findPlace() {
    const { fighter, mediator, place } = this
    const view = mediator.module.findObjectView(fighter.getObjType(), fighter.getObjId())
    if (!view?.isInDepthList()) return false
    place.x = fighter.scenePos.x
    place.y = fighter.scenePos.y - HEIGHT
    return true
  }

  private tick(_seconds: number, frames: number) {
    this.wait -= frames
    if (this.wait > 0) return
    if (!this.waiting.length) {
      this.line = 0
      this.ties.cut()
      return
    }
    this.show(this.waiting.shift())
    this.line = (this.line + 1) % LINES
    this.wait = NUMBER_INTERVAL
  }
  private show(number: DamageNumber | undefined) {
    number?.play()
    number?.move(this.place.x, this.place.y - this.line * LINE_HEIGHT)
  }
  dispose() {
    this.ties.cut()
  }
}

/** Returns `undefined` for strokes without damage, except for misses. */
function newNumber(change: number, kind: number, source: number) {
  if (change === 0 && kind !== COMMONSTATICTYPE.hitMiss) return undefined
  const number = new DamageNumber(app.layerManager.floatTextLayer)
  number.setData(change, kind, source)
  return number
}
