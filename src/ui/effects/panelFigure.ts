import { app } from '../../core/app'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { FIGURETYPE, LARGE_FIGURE, PANEL_FIGURE } from '../../data/types/FigureType'
import type { EngineNode } from '../../platform/engine/EngineNode'

interface PanelFigureOptions {
  depth?: number
  /** When its pictures are let go. */
  loadKind?: number
  /** The large model, of what is worn on the back. */
  large?: boolean
  /** As on the map, for who has no model for windows. */
  plain?: boolean
  /** Told whenever its pictures have arrived, also at once. */
  onLoaded?: () => void
}

/** A figure at the size and place that it has in windows, standing. */
export function newPanelFigure(figureId: number, container: EngineNode, options: PanelFigureOptions = {}) {
  const { depth = 1, loadKind = COMMONSTATICTYPE.releasePanel, large, plain, onLoaded } = options
  const id = figureId + (plain ? 0 : large ? LARGE_FIGURE : PANEL_FIGURE)
  const template = FIGURETYPE.getFigureTemplate(id)
  if (!template) return undefined
  const position = { x: template.getPanelOffsetX(), y: template.getPanelOffsetY() }
  const scale = template.getPanelScale()
  const how = { position, scale, container, depth, disposeOnEnd: false, loadKind, onLoaded }
  return app.effectFactory.attachEffect(id, how)
}
