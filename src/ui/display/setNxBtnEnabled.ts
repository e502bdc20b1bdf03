import type { NxImageButton } from './NxImageButton'

/** Enables or disables a button. A disabled one takes no touches and looks different. */
export function setNxBtnEnabled(button: NxImageButton, isEnabled: boolean) {
  button.setEnabled(isEnabled, 'btnNew/ui_btn2_3.png')
}

/** Like `setNxBtnEnabled`, for buttons with the other picture. */
export function setNxBtnEnabled2(button: NxImageButton, isEnabled: boolean) {
  button.setEnabled(isEnabled, 'btnNew/ui_btn2_5.png')
}
