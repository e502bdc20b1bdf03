import { bool, byte, int, short, text } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows, intText, lines, propertyValues } from './textKinds'

/** A companion pet. */
export class PetTemplateInfo extends record({
  id: byte,
  name: text,
  /** The career level that is needed to summon it. */
  active_career: byte,
  /** 1 = helps to gain experience, 2 = helps to fight. */
  type: intText,
  careerSex: byte,
  propertyList: propertyValues,
  isAutoPick: bool,
  /** The id of its look in the fashion table. The scene identifies pets by it. */
  style_bin: int,
  /** The price of summoning it: rows of item and count. */
  itemList: intRows,
  /** The buff with the description of its effect. */
  buffId: int,
  /** The days that one renewal adds. */
  dayNum: short,
  /** The price of one renewal, in ingots. */
  yuanbaoConsume: short,
  describe: lines,
  figureId: int,
}) {}
