import { gameData } from '../../../core/app'
import type { NxNode } from '../../../ui/display/NxNode'
import { newPanelFigure } from '../../../ui/effects/panelFigure'

/** Above the ring on which it stands. */
const DEPTH = 5

/** Puts up a look, and tells what battle power it brings. */
export function showLook(id: number, place: NxNode, { large = true } = {}) {
  const look = gameData.templates.fashionTemplateList.getFashionInfo(id)
  const figure = look && newPanelFigure(look.figureId, place, { large, depth: DEPTH })
  return { figure, battlePower: look?.stars[1]?.fightValue ?? 0 }
}
