import { FigureStyleInfo } from '../../data/player/FigureStyleInfo'
import type { FigureTemplateInfo } from '../../data/tables/FigureTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { FIGURETYPE } from '../../data/types/FigureType'
import { SceneFighterInfo } from './SceneFighterInfo'

/** A mount without its rider, while he jumps on or off. */
export class SceneHorseInfo extends SceneFighterInfo {
  figureTemplate: FigureTemplateInfo | undefined
  readonly figureStyle = new FigureStyleInfo(undefined, this.direction)

  setFigureId(id: number) {
    if (!id) return
    this.figureTemplate = FIGURETYPE.getFigureTemplate(id)
    this.figureStyle.setStyleFigureId(id)
  }

  override getNameColor() {
    return COLORTYPE.blue
  }
  override isSelectable() {
    return false
  }

  override dispose() {
    this.figureStyle.dispose()
    super.dispose()
  }
}
