import { gameData } from '../../core/app'
import { byte, int, text } from '../../core/kinds'
import { record } from '../../core/record'
import { propertyValues, texts } from './textKinds'

/** A title that a role can wear. */
export class TitleTemplateInfo extends record({
  id: int,
  name: text,
  type: byte,
  /** How long it holds; 0 or less for ever. */
  time: int,
  battlePower: int,
  properties: propertyValues,
  /** The name of its picture, or the id of its figure. */
  res: text,
  quality: byte,
  /** 1 a picture, 2 a figure. */
  displayKind: byte,
  unused: texts,
  /** The item that activates it. */
  toolId: int,
}) {
  // Agreed on, not used yet

  getFigureInfo() {
    return gameData.templates.figureTemplateList.getFigureTemplate(Number.parseInt(this.res, 10))
  }
}
