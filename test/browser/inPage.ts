import { app, gameData } from '../../src/core/app'
import { EngineNode } from '../../src/platform/engine/EngineNode'
import { NxLabel } from '../../src/ui/display/NxLabel'
import { LoadingPanel } from '../../src/ui/overlays/LoadingPanel'
import { visibleNodes } from '../visibleNodes'

/** Functions that tests call in the running client. The page loads this module beside the game. */

/**
 * Resolves to the position of a widget on the page, by its name in the layout or the text that it shows. `undefined`
 * while it is hidden or still moves, because a tap would miss it on a slow page.
 */
export async function placeOf(text: string) {
  const before = findPlace(text)
  for (let i = 0; i < 2; i++) await new Promise(requestAnimationFrame)
  const place = findPlace(text)
  return before?.x === place?.x && before?.y === place?.y ? place : undefined
}

function findPlace(text: string) {
  // There is no scene before the client has started.
  const nodes = app ? [...visibleNodes(app.scene)] : []
  // The loading panel covers everything that is drawn before it, and takes the taps.
  const cover = nodes.findLastIndex((node) => node instanceof LoadingPanel)
  const node = nodes.slice(Math.max(0, cover)).findLast((node) => isMeant(node, text))
  const window = document.querySelector('#window')?.getBoundingClientRect()
  if (!node || !window) return undefined
  const { x, y } = node.toWorld(node.width / 2, node.height / 2)
  const scale = window.width / app.scene.windowWidth
  return { x: window.left + x * scale, y: window.bottom - y * scale }
}

const isShown = (node: EngineNode | undefined): boolean => !node || (node.isTouchable && isShown(node.getParent()))
/** Pictures without a size are still loading. */
const isMeant = (node: EngineNode, text: string) =>
  node.width > 0 && isShown(node) && (node.name === text || (node instanceof NxLabel && node.getString() === text))

/** Whether the player is on a map and sees it. */
export const isOnMap = () =>
  gameData.currentMapId > 0 && ![...visibleNodes(app.scene)].some((node) => node instanceof LoadingPanel)

/** The prototype of all nodes, by which the browser can count them. */
export const anyNode = EngineNode.prototype

/** Removes overlays and widgets that wait in the pool, also from the renderer. All remaining nodes have an owner. */
export async function dropIdleWidgets() {
  app.statusOverlays.dispose()
  app.displayPool.clear()
  for (let i = 0; i < 2; i++) await new Promise(requestAnimationFrame)
}

/** Whether files are still loading, which can take long on a busy machine. */
export const isLoading = () => app.loadManager.isBusy

const graphics = () => document.querySelector('canvas')?.getContext('webgl2')?.getExtension('WEBGL_lose_context')
/** The browser keeps this object only until the graphics are back. */
let lost: ReturnType<typeof graphics>
/** Takes the graphics away, as phones do when memory is short. */
export function loseGraphics() {
  lost = graphics()
  lost?.loseContext()
}
export const restoreGraphics = () => lost?.restoreContext()
