import { gameData } from '../../core/app'
import { byte, int, text } from '../../core/kinds'
import { record } from '../../core/record'
import { propertyValues, texts } from './textKinds'

/** A title that a role can wear. */
export class TitleTemplateInfo extends record({
  id: int,
  name: text,
  type: byte,
  /** How long the title lasts. 0 or less = forever. */
  time: int,
  battlePower: int,
  properties: propertyValues,
  /** The name of its picture, or the id of its figure. */
  res: text,
  quality: byte,
  /** 1 = a picture, 2 = a figure. */
  displayKind: byte,
  unused: texts,
  /** The item that activates it. */
  toolId: int,
}) {
  // Part of the agreed interface, not called yet

  getFigureInfo() {
    return gameData.templates.figureTemplateList.getFigureTemplate(Number.parseInt(this.res, 10))
  }
}
