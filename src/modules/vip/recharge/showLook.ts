import { gameData } from '../../../core/app'
import type { NxNode } from '../../../ui/display/NxNode'
import { newPanelFigure } from '../../../ui/effects/panelFigure'

/** In front of the ring. */
const DEPTH = 5

/** Shows a look and returns its figure and battle power. */
export function showLook(id: number, place: NxNode, { large = true } = {}) {
  const look = gameData.templates.fashionTemplateList.getFashionInfo(id)
  const figure = look && newPanelFigure(look.figureId, place, { large, depth: DEPTH })
  return { figure, battlePower: look?.stars[1]?.fightValue ?? 0 }
}
