import { app } from '../../core/app'
import { SOUNDTYPE } from '../../data/types/SoundType'
import type { NxNode } from './NxNode'
import type { TouchOptions } from './TouchClickHelper'

/** Points; a smaller button can also be hit beside it. */
const SMALL = 60
const REACH = 8

/** For rows of a list, which still scrolls when a finger drags it by one of them. */
export const inList = { swallow: false, moveLimit: true } as const

/** Calls back when the button is tapped, after the sound that buttons make. */
export function onPress(button: NxNode, act: () => void, options?: Pick<TouchOptions, 'swallow' | 'moveLimit'>) {
  const press = () => {
    app.soundManager.playSound(SOUNDTYPE.BTN_CLICK)
    act()
  }
  onQuietPress(button, press, options)
}

/** For the few buttons that make no sound. */
export function onQuietPress(...[button, act, options]: Parameters<typeof onPress>) {
  widenTouch(button)
  button.addListener(button, act, options)
}

/** Makes what is small as wide as a finger. A button whose picture is still on its way cannot be hit yet. */
export function widenTouch(button: NxNode) {
  const size = Math.max(button.width, button.height)
  if (size === 0 || size >= SMALL) return
  button.extendTouchArea(-REACH, -REACH, 2 * REACH, 2 * REACH)
}

/** Taps on a panel's own ground end there, instead of on what lies below: the board that closes it. */
export function keepTaps(ground: NxNode) {
  ground.addListener(ground, () => {})
}
