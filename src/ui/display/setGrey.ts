import { ColorMode } from '../../platform/engine/colorModes'
import type { NxImageButton } from './NxImageButton'

/** Greys out a button that cannot be used now. Unlike with `setNxBtnEnabled`, it can be pressed, and then says why. */
export function setGrey(button: NxImageButton, isGrey: boolean) {
  button.setUsable(!isGrey, 'btnNew/ui_btn2_3.png')
  for (const part of [button, ...button.children]) part.setColorMode(isGrey ? ColorMode.grey : ColorMode.normal)
}
