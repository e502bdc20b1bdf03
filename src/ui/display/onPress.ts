import { app } from '../../core/app'
import { SOUNDTYPE } from '../../data/types/SoundType'
import type { NxNode } from './NxNode'
import type { TouchOptions } from './TouchClickHelper'

/** In points. The size that a thumb needs on a phone. */
const THUMB = 74
/** In points. The most by which a smaller button's touch area grows: half the gap to the next button. */
const REACH = 11

/** For buttons in a list, so that dragging one of them still scrolls the list. */
export const inList = { swallow: false, moveLimit: true } as const

/** Calls back when the button is tapped, after playing the button sound. */
export function onPress(
  button: NxNode,
  act: () => void,
  options?: Pick<TouchOptions, 'swallow' | 'moveLimit' | 'ignoresSecondTap'>,
) {
  const press = () => {
    app.soundManager.playSound(SOUNDTYPE.BTN_CLICK)
    act()
  }
  onQuietPress(button, press, options)
}

/** Like `onPress`, for the few buttons without a sound. */
export function onQuietPress(...[button, act, options]: Parameters<typeof onPress>) {
  widenTouch(button)
  button.addListener(button, act, options)
}

/**
 * Enlarges the touch area of small buttons. Does nothing while the picture is still loading, because the button has no
 * size yet.
 */
export function widenTouch(button: NxNode) {
  const { width, height, scaleX, scaleY } = button
  if (!width || !height) return
  const x = reach(width, scaleX)
  const y = reach(height, scaleY)
  if (x || y) button.extendTouchArea(-x, -y, 2 * x, 2 * y)
}

/** Returns how far the touch area extends on each side, in the button's own points. */
function reach(size: number, scale: number) {
  const share = Math.abs(scale)
  return Math.min(REACH, Math.max(0, (THUMB - size * share) / 2)) / share
}

/** Keeps taps on a panel's background from reaching nodes below, such as the board that closes the panel. */
export function blockTaps(ground: NxNode) {
  ground.addListener(ground, () => {})
}
