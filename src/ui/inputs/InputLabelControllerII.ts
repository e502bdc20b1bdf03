import type { Rect } from '../../platform/engine/EngineNode'
import { textWidth } from '../../platform/engine/textMetrics'
import type { NxNode } from '../display/NxNode'
import type { NxTextField } from '../text/NxTextField'
import { InputLabelController, type InputLabelOptions } from './InputLabelController'

/** An `InputLabelController` that shows the end of texts that are too long. */
export class InputLabelControllerII extends InputLabelController {
  constructor(container: NxNode, area: Rect, options: InputLabelOptions = {}, hasOwnKeyboard = false) {
    super(container, area, { fontSize: 20, color: 0x916149, ...options }, hasOwnKeyboard)
  }

  protected override putBack(field: NxTextField) {
    super.putBack(field)
    const isLong = textWidth(field.getString(), this.fontSize) >= this.area.width
    field.setAnchorPoint(isLong ? 1 : 0, 0.5)
    if (isLong) field.setPositionX(this.area.x + this.area.width)
  }
}
