import { bool, byte, int, mapped, short, text } from '../../core/kinds'
import { record } from '../../core/record'
import { hundredths } from './fractionKinds'
import { somePoint } from './placeKinds'

const withDefault = (defaultValue: number) =>
  mapped(
    short,
    (value) => value || defaultValue,
    (value: number) => value,
  )

const HIDDEN = 1

/** An object on a map that players can gather. */
export class CollectTemplateInfo extends record({
  id: int,
  name: text,
  // The touchable area. Objects without a figure have none.
  width: withDefault(80),
  height: withDefault(100),
  offsetX: short,
  offsetY: short,
  scale: hundredths,
  /** Milliseconds. 0 or less = at once. */
  collectTime: int,
  /** If above 0, the own role can gather each object only once. */
  collectOnce: int,
  /** The id of its figure; empty for none. */
  res: text,
  /** 0 = the current map. */
  mapId: int,
  /** Where the own role stands to gather. */
  pos: somePoint,
  /** If true, the own role continues with the next object of the same kind. */
  autoContinue: bool,
  quality: byte,
  minLevel: short,
  maxLevel: short,
  /** The text on the progress bar. */
  barText: text,
  /** Whether auto-fight gathers it too. */
  canAutoAfk: bool,
  script: text,
  /** 0 = always shown, 1 = never shown, otherwise the id of the task during which it is shown. */
  hideCode: int,
}) {
  get isHidden() {
    return this.hideCode === HIDDEN
  }
  /** 0 if it does not depend on a task. */
  get taskId() {
    return this.hideCode > HIDDEN ? this.hideCode : 0
  }
}
