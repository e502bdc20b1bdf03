import { EngineNode } from '../../src/platform/engine/EngineNode'
import { GameScreen } from '../../src/platform/engine/GameScreen'
import { type Platform, setPlatform } from '../../src/platform/Platform'

/** Shows an empty scene that remembers the last touch, in points of the scene. */
export async function showTouchedScreen() {
  document.querySelector('canvas')?.remove()
  setPlatform({ clock: { elapsed: () => performance.now(), now: Date.now } } as Platform)
  const scene = new EngineNode()
  const screen = new GameScreen(scene, { width: 1280, height: 720 }, () => {})
  await screen.start(document.body)
  const canvas = document.querySelector('canvas') as HTMLCanvasElement
  const began = (x: number, y: number) => {
    canvas.dataset.touched = `${Math.round(x)} ${Math.round(y)}`
    return true
  }
  scene.touch = { everywhere: true, began }
}

/** Returns how the canvas is placed on the page, and where the scene was last touched. */
export function placeOfCanvas() {
  const canvas = document.querySelector('canvas') as HTMLCanvasElement
  const { left, right, top, bottom, width, height } = canvas.getBoundingClientRect()
  return {
    isWithin: width <= Math.ceil(innerWidth) && height <= Math.ceil(innerHeight),
    isInTheMiddle: Math.abs(left + right - innerWidth) <= 1 && Math.abs(top + bottom - innerHeight) <= 1,
    pixelsPerPixel: [canvas.width / width / devicePixelRatio, canvas.height / height / devicePixelRatio],
    touched: canvas.dataset.touched,
  }
}
