import { ColorMode } from '../../platform/engine/colorModes'
import type { NxImageButton } from './NxImageButton'

/** Grays out a button that cannot be used now. Unlike with `setNxBtnEnabled`, it can be pressed, and then says why. */
export function setGray(button: NxImageButton, isGray: boolean) {
  button.setUsable(!isGray, 'btnNew/ui_btn2_3.png')
  for (const part of [button, ...button.children]) part.setColorMode(isGray ? ColorMode.gray : ColorMode.normal)
}
