import { app } from '../../core/app'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { FIGURETYPE, PANEL_FIGURE } from '../../data/types/FigureType'
import type { EngineNode } from '../../platform/engine/EngineNode'

interface MirrorOptions {
  depth?: number
  /** If true, uses the size and position that the figure has in windows. True by default. */
  asInWindows?: boolean
  scale?: number
}

/**
 * A figure with a picture of only one half, which is shown twice, once mirrored. Part of the agreed interface, not
 * called yet.
 */
export class MirrorEffectView {
  private readonly halves
  /** Distance of each half from the middle. */
  private readonly shiftX: number
  private readonly shiftY: number

  constructor(figureId: number, container: EngineNode, options: MirrorOptions = {}) {
    const { depth = 1, asInWindows = true, scale = 1 } = options
    const id = figureId + PANEL_FIGURE
    const template = asInWindows ? FIGURETYPE.getFigureTemplate(id) : undefined
    const size = scale * (template?.getPanelScale() ?? 1)
    // Before scaling, each half is one point away from the middle.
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
    // Start both halves together, once their pictures are loaded.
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
