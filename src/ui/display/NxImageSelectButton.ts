import { app } from '../../core/app'
import { BTNTYPE } from '../../data/types/BtnType'
import { NxImageButton } from './NxImageButton'

const tabLook = { plain: 'boardNew/ui_board102.png', selected: 'boardNew/ui_board101.png' }

/** A button that stays pressed while it is selected. Only `BTNTYPE.TAB0` has a look of its own. */
export class NxImageSelectButton extends NxImageButton {
  private readonly label = this.addChild(app.uiFactory.newNxLabel())
  private readonly look

  constructor(kind: number, height = 82) {
    super()
    this.look = kind === BTNTYPE.TAB0 ? tabLook : undefined
    if (!this.look) return
    this.label.setDimensions(150, 30)
    this.label.setAlignment('center', 'center')
    this.label.setPosition(120, height * 0.55)
    this.setScale9Enabled(true)
    this.setContentSize(239, height)
    this.setSelectState(false)
  }

  setLabel(text: string) {
    this.label.setString(text)
  }
  setSelectState(selected: boolean) {
    if (this.look) this.setFrame(selected ? this.look.selected : this.look.plain)
  }
}
