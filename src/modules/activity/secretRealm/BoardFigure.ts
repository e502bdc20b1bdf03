import { gameData } from '../../../core/app'
import { FigureStyleInfo } from '../../../data/player/FigureStyleInfo'
import { DIRECTTYPE } from '../../../data/types/DirectType'
import { boardSquares } from '../../../data/welfare/boardSquares'
import type { EngineNode } from '../../../platform/engine/EngineNode'
import { FigureView } from '../../../scene/figures/FigureView'

/** Height of the figure above the middle of its square. */
const FEET = 15

export const squareAt = (square: number) => boardSquares[square - 1] ?? { x: 0, y: 0 }

/** The player's own figure on the board. */
export class BoardFigure {
  private readonly view

  constructor(container: EngineNode) {
    const { selfPlayerInfo } = gameData
    const style = new FigureStyleInfo(selfPlayerInfo)
    style.setStyleValues(selfPlayerInfo.figureStyle.getStyleValues())
    style.setRiding(false)
    this.view = new FigureView(style, container, { disposeInfo: true })
    this.view.setScale(0.8)
  }

  stand() {
    this.view.playAction(gameData.templates.actionTemplateList.stand)
  }
  walk() {
    this.view.playAction(gameData.templates.actionTemplateList.walk)
  }

  /**
   * Places the figure on a square, or a fraction of the way to the next. It faces the next square, or the lake on the
   * last one.
   */
  place(square: number, part = 0) {
    const [from, to] = [squareAt(square), squareAt(Math.min(square + 1, boardSquares.length))]
    const facing = from === to ? DIRECTTYPE.bottomLeft : DIRECTTYPE.getDirection(onMap(from), onMap(to))
    this.view.getInfo().setFaceDirection(facing)
    this.view.move(from.x + (to.x - from.x) * part, from.y + (to.y - from.y) * part + FEET)
  }
}

/** `getDirection` expects map coordinates, where y grows downwards. */
const onMap = ({ x, y }: { x: number; y: number }) => ({ x, y: -y })
