import { byte, int, text, unused } from '../../core/kinds'
import { record } from '../../core/record'
import { texts } from './textKinds'

/** A function icon on the main screen. */
export class IconTemplateInfo extends record({
  type: int,
  /** The position. 1 to 3 = top, 10 to 40 = bottom, 50 = separate. */
  group: int,
  sort: int,
  openLevel: int,
  icon: text,
  clickType: byte,
  unused: unused(1),
  /** Triggers as text, one for each button that appears when the icon is unfolded. */
  dispatcherIdList: texts,
  /** How the icon is folded away. */
  shrinkType: byte,
}) {
  /** Always 0, because every icon is a frame of a loaded sprite sheet. */
  readonly iconLoadType = 0
}
