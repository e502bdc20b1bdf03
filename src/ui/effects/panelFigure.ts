import { app } from '../../core/app'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { FIGURETYPE, LARGE_FIGURE, PANEL_FIGURE } from '../../data/types/FigureType'
import type { EngineNode } from '../../platform/engine/EngineNode'

interface PanelFigureOptions {
  depth?: number
  /** One of the release kinds: how long the loader keeps its pictures. */
  loadKind?: number
  /** If true, uses the large model that ornaments on the back have. */
  large?: boolean
  /** If true, uses the model of the map, for figures without one for windows. */
  plain?: boolean
  /** Called whenever its pictures have been loaded, possibly at once. */
  onLoaded?: () => void
}

/** Creates a standing figure with the size and position that it has in windows. */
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
