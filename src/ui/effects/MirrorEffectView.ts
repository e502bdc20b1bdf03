import { app } from '../../core/app'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { FIGURETYPE, PANEL_FIGURE } from '../../data/types/FigureType'
import type { EngineNode } from '../../platform/engine/EngineNode'

interface MirrorOptions {
  depth?: number
  /** At the size and place of the figure in windows; true by default. */
  asInWindows?: boolean
  scale?: number
}

/** A figure of which only one half is drawn, and so shown twice, once mirrored. Agreed on, not used yet. */
export class MirrorEffectView {
  private readonly halves
  /** How far each half stands from the middle. */
  private readonly shiftX: number
  private readonly shiftY: number

  constructor(figureId: number, container: EngineNode, options: MirrorOptions = {}) {
    const { depth = 1, asInWindows = true, scale = 1 } = options
    const id = figureId + PANEL_FIGURE
    const template = asInWindows ? FIGURETYPE.getFigureTemplate(id) : undefined
    const size = scale * (template?.getPanelScale() ?? 1)
    // Each half stands one point from the middle, before it is scaled.
    this.shiftX = scale + (template?.getPanelOffsetX() ?? 0)
    this.shiftY = template?.getPanelOffsetY() ?? 0
    const newHalf = (side: 1 | -1) => {
      const half = app.effectFactory.create(id, { disposeOnEnd: false, loadKind: COMMONSTATICTYPE.releasePanel })
      half?.setScale(side * size, size)
      half?.init(container, depth)
      return half
    }
    const [first, second] = [newHalf(1), newHalf(-1)]
    this.halves = [first, second]
    // Both begin together, once there is something to see.
    first?.setLoadedCallback(() => second?.playAction())
    first?.playAction()
    this.move(0, 0)
  }

  move(x: number, y: number) {
    const [first, second] = this.halves
    first?.move(x - this.shiftX, y + this.shiftY)
    second?.move(x + this.shiftX, y + this.shiftY)
  }
  setColor(color: number) {
    for (const half of this.halves) half?.setColor(color)
  }
  playAction(action?: number) {
    for (const half of this.halves) half?.playAction(action)
  }

  dispose() {
    for (const half of this.halves) half?.dispose()
  }
}
