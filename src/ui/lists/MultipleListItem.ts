import { app } from '../../core/app'
import type { Size } from '../../platform/engine/EngineNode'
import { NxImageView } from '../display/NxImageView'

const TEXT_COLOR = 0x6a362f

/** A heading that folds and unfolds its rows. */
export class MultipleListItem extends NxImageView {
  private readonly label = this.addChild(app.uiFactory.newNxLabel(24))

  constructor({ width, height }: Size, name: string) {
    super()
    this.setAnchorPoint(0, 0)
    this.setScale9Enabled(true)
    this.setContentSize(width, height)
    this.setFolded(true)
    this.label.setColor(TEXT_COLOR)
    this.label.setString(name)
    this.label.setPosition(width / 2, height / 2)
  }

  setFolded(folded: boolean) {
    this.setFrame(folded ? 'btnNew/ui_btn2_2.png' : 'btnNew/ui_btn2_1.png')
  }
}
