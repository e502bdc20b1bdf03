import { byte, int, short, text } from '../../core/kinds'
import { record } from '../../core/record'
import { strSplitToArrays } from '../../core/utils/splitText'
import { textOf, textRows } from './textKinds'

/**
 * A subcategory of the market. Each list of filters ends with its caption. An empty list means that there is no such
 * filter.
 */
export class MarketSubTypeInfo extends record({
  minType: short,
  /** The item categories to request from the server. */
  tagType: text,
  label: text,
  iconItemId: int,
  /** Rows of quality and stars. */
  qualityFilters: textRows,
  /** Rows of an unused number and the highest stage. */
  stageFilters: textRows,
  groupTexts: textOf(
    (source) => strSplitToArrays(source, '|', '#'),
    (rows: readonly (readonly string[])[]) => rows.map((row) => row.join('#')).join('|'),
  ),
  /** Offers with or without a password. */
  passwordFilters: textRows,
  careerSex: byte,
}) {}
