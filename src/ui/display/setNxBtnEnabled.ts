import type { NxImageButton } from './NxImageButton'

/** A disabled button takes no touches and looks like it, in one of two styles. */
export function setNxBtnEnabled(button: NxImageButton, isEnabled: boolean, style: 0 | 1 = 0) {
  button.setEnabled(isEnabled, style ? 'btnNew/ui_btn2_3.png' : 'btnNew/ui_btn2_2.png')
}

/** The same for buttons with the other picture. */
export function setNxBtnEnabled2(button: NxImageButton, isEnabled: boolean) {
  button.setEnabled(isEnabled, 'btnNew/ui_btn2_5.png')
}
