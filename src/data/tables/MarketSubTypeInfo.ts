import { byte, int, short, text } from '../../core/kinds'
import { record } from '../../core/record'
import { strSplitToArrays } from '../../core/utils/splitText'
import { textOf, textRows } from './textKinds'

/** What a category of the market is divided into. Rows of filters end with their caption; without rows there is none. */
export class MarketSubTypeInfo extends record({
  minType: short,
  /** The item categories to ask for. */
  tagType: text,
  label: text,
  iconItemId: int,
  /** Quality and stars. */
  qualityFilters: textRows,
  /** An unused number and the highest stage. */
  stageFilters: textRows,
  groupTexts: textOf(
    (source) => strSplitToArrays(source, '|', '#'),
    (rows: readonly (readonly string[])[]) => rows.map((row) => row.join('#')).join('|'),
  ),
  /** With or without a password. */
  passwordFilters: textRows,
  careerSex: byte,
}) {}
