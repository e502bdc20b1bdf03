import { app } from '../../core/app'
import { SOUNDTYPE } from '../../data/types/SoundType'
import type { NxNode } from './NxNode'
import type { TouchOptions } from './TouchClickHelper'

/** Points: as much as a thumb needs, on a phone. */
const THUMB = 74
/** How far beside a smaller button it can be hit; about half of the room that rows of buttons leave. */
const REACH = 11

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

/** Makes what is low or narrow as large as a thumb. A button whose picture is still on its way cannot be hit yet. */
export function widenTouch(button: NxNode) {
  const { width, height } = button
  if (!width || !height) return
  const [x, y] = [width, height].map((size) => Math.min(REACH, Math.max(0, (THUMB - size) / 2))) as [number, number]
  if (x || y) button.extendTouchArea(-x, -y, 2 * x, 2 * y)
}

/** Taps on a panel's own ground end there, instead of on what lies below: the board that closes it. */
export function keepTaps(ground: NxNode) {
  ground.addListener(ground, () => {})
}
