import type { NxImageButton } from './NxImageButton'

/** Enables or disables a button. A disabled one takes no touches. Use `setGray` for buttons that say why. */
export function setNxBtnEnabled(button: NxImageButton, isEnabled: boolean, disabledFrame = 'btnNew/ui_btn2_3.png') {
  button.setTouchEnabled(isEnabled)
  button.setUsable(isEnabled, disabledFrame)
}

/** Like `setNxBtnEnabled`, with another picture. */
export function setNxBtnEnabled2(button: NxImageButton, isEnabled: boolean) {
  setNxBtnEnabled(button, isEnabled, 'btnNew/ui_btn2_5.png')
}
