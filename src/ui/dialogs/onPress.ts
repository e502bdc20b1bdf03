import { app } from '../../core/app'
import { SOUNDTYPE } from '../../data/types/SoundType'
import type { NxNode } from '../display/NxNode'

/** Points; a smaller button can also be hit beside it. */
const SMALL = 60
const REACH = 8

/** Calls back when the button is tapped, after the sound that buttons make. */
export function onPress(button: NxNode, act: () => void) {
  widenTouch(button)
  button.addListener(button, () => {
    app.soundManager.playSound(SOUNDTYPE.BTN_CLICK)
    act()
  })
}

/** Makes what is small as wide as a finger. */
export function widenTouch(button: NxNode) {
  if (Math.max(button.width, button.height) >= SMALL) return
  button.extendTouchArea(-REACH, -REACH, 2 * REACH, 2 * REACH)
}

/** Taps on a panel's own ground end there, instead of on what lies below: the board that closes it. */
export function keepTaps(ground: NxNode) {
  ground.addListener(ground, () => {})
}
