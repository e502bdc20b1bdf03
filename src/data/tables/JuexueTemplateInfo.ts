import { int, text } from '../../core/kinds'
import { record } from '../../core/record'
import { strSplitToIntArrays } from '../../core/utils/splitText'
import { intText, textOf } from './textKinds'

interface UpgradeItem {
  propId: number
  needCount: number
}

/** A move of a martial-art manual. */
export class JuexueTemplateInfo extends record({
  /** The id of the manual. */
  _groupId: int,
  moveId: int,
  _mijiOpenLv: int,
  _mijiconditions: text,
  _zsOpenLv: int,
  /** The items that each level of the move costs. */
  _zsNeedItem: textOf(
    (source): Record<number, UpgradeItem> =>
      Object.fromEntries(
        strSplitToIntArrays(source).map(([level, , propId = 0, needCount = 0]) => [level, { propId, needCount }]),
      ),
    (items: Readonly<Record<number, UpgradeItem>>) =>
      Object.entries(items)
        .map(([level, { propId, needCount }]) => [level, 0, propId, needCount].join())
        .join('|'),
  ),
  /** The skill with the name and the description of the move. */
  _skillGroupId: intText,
  _maxLv: int,
  /** Where players can get the move. */
  _description: text,
}) {}
