import { ColorMode } from '../../platform/engine/colorModes'
import type { NxImageButton } from './NxImageButton'

/** Greys out a button that does nothing for now. It still takes touches, for example to say why. */
export function setGrey(button: NxImageButton, isGrey: boolean) {
  button.setUsable(!isGrey, 'btnNew/ui_btn2_3.png')
  for (const part of [button, ...button.children]) part.setColorMode(isGrey ? ColorMode.grey : ColorMode.normal)
}
