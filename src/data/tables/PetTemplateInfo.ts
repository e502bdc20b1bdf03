import { bool, byte, int, short, text } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows, intText, lines, propertyValues } from './textKinds'

/** A companion pet. */
export class PetTemplateInfo extends record({
  id: byte,
  name: text,
  /** The career level that can summon it. */
  active_career: byte,
  /** Helps 1 to learn, 2 to fight. */
  type: intText,
  careerSex: byte,
  propertyList: propertyValues,
  isAutoPick: bool,
  /** Its look, by which the scene knows it; a fashion. */
  style_bin: int,
  /** What summoning it takes: rows of item and count. */
  itemList: intRows,
  /** The buff that describes what it does. */
  buffId: int,
  /** What one renewal adds and costs. */
  dayNum: short,
  yuanbaoConsume: short,
  describe: lines,
  figureId: int,
}) {}
