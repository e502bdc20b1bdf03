import { bool, byte, int, mapped, short, text } from '../../core/kinds'
import { record } from '../../core/record'
import { hundredths } from './fractionKinds'
import { somePoint } from './placeKinds'

const orElse = (usual: number) =>
  mapped(
    short,
    (value) => value || usual,
    (value: number) => value,
  )

const HIDDEN = 1

/** Something on a map that can be gathered. */
export class CollectTemplateInfo extends record({
  id: int,
  name: text,
  // The area that can be touched; without a figure there is none
  width: orElse(80),
  height: orElse(100),
  offsetX: short,
  offsetY: short,
  scale: hundredths,
  /** Milliseconds; 0 or less takes no time. */
  collectTime: int,
  /** Above 0: the own role can gather each one once. */
  collectOnce: int,
  /** The id of its figure; empty for none. */
  res: text,
  /** 0 for the current one. */
  mapId: int,
  /** Where the own role stands to gather. */
  pos: somePoint,
  /** The own role goes on with the next of the kind. */
  autoContinue: bool,
  quality: byte,
  minLevel: short,
  maxLevel: short,
  /** On the bar that shows the progress. */
  barText: text,
  /** Auto-fight gathers it too. */
  canAutoAfk: bool,
  script: text,
  /** 0 for always there, 1 for never, or the task during which it is there. */
  hideCode: int,
}) {
  get isHidden() {
    return this.hideCode === HIDDEN
  }
  /** 0 when it does not depend on one. */
  get taskId() {
    return this.hideCode > HIDDEN ? this.hideCode : 0
  }
}
