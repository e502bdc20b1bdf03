import { byte, int, text, unused } from '../../core/kinds'
import { record } from '../../core/record'
import { texts } from './textKinds'

/** A function icon of the main screen. */
export class IconTemplateInfo extends record({
  type: int,
  /** Where it stands: 1 to 3 top, 10 to 40 bottom, 50 by itself. */
  group: int,
  sort: int,
  openLevel: int,
  icon: text,
  clickType: byte,
  unused: unused(1),
  /** Triggers as text, one for each button that the icon unfolds. */
  dispatcherIdList: texts,
  /** How it folds away. */
  shrinkType: byte,
}) {
  /** Every icon is a frame of a loaded sheet. */
  readonly iconLoadType = 0
}
