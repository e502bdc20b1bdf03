import type { NxImageButton } from './NxImageButton'

/** A disabled button takes no touches and looks like it. */
export function setNxBtnEnabled(button: NxImageButton, isEnabled: boolean) {
  button.setEnabled(isEnabled, 'btnNew/ui_btn2_3.png')
}

/** The same for buttons with the other picture. */
export function setNxBtnEnabled2(button: NxImageButton, isEnabled: boolean) {
  button.setEnabled(isEnabled, 'btnNew/ui_btn2_5.png')
}
