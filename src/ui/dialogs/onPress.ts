import { app } from '../../core/app'
import { SOUNDTYPE } from '../../data/types/SoundType'
import type { NxNode } from '../display/NxNode'

/** Calls back when the button is tapped, after the sound that buttons make. */
export function onPress(button: NxNode, act: () => void) {
  button.addListener(button, () => {
    app.soundManager.playSound(SOUNDTYPE.BTN_CLICK)
    act()
  })
}

/** Taps on a panel's own ground end there, instead of on what lies below: the board that closes it. */
export function keepTaps(ground: NxNode) {
  ground.addListener(ground, () => {})
}
