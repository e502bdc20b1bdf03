import { app, gameData } from '../../src/core/app'
import { EngineNode } from '../../src/platform/engine/EngineNode'
import { NxLabel } from '../../src/ui/display/NxLabel'
import { LoadingPanel } from '../../src/ui/overlays/LoadingPanel'
import { visibleNodes } from '../visibleNodes'

/** What tests ask the running client; the page loads it beside the game. */

/**
 * Where a widget is on the page, by its name in the layout or the text that it shows. None while it cannot be seen or
 * still moves: on a slow page, a tap would miss it.
 */
export async function placeOf(what: string) {
  const before = findPlace(what)
  for (let i = 0; i < 2; i++) await new Promise(requestAnimationFrame)
  const place = findPlace(what)
  return before?.x === place?.x && before?.y === place?.y ? place : undefined
}

function findPlace(what: string) {
  // Only the client knows its scene; before that, nothing can be found.
  const nodes = app ? [...visibleNodes(app.scene)] : []
  // It covers all that is drawn before it, and takes the taps.
  const cover = nodes.findLastIndex((one) => one instanceof LoadingPanel)
  const node = nodes.slice(Math.max(0, cover)).findLast((one) => isMeant(one, what))
  const window = document.querySelector('#window')?.getBoundingClientRect()
  if (!node || !window) return undefined
  const { x, y } = node.toWorld(node.width / 2, node.height / 2)
  const scale = window.width / app.scene.windowWidth
  return { x: window.left + x * scale, y: window.bottom - y * scale }
}

/** A picture without a size is still on its way. */
const isMeant = (node: EngineNode, what: string) =>
  node.width > 0 && (node.name === what || (node instanceof NxLabel && node.getString() === what))

/** The player stands on a map and sees it. */
export const isOnMap = () =>
  gameData.currentMapId > 0 && ![...visibleNodes(app.scene)].some((node) => node instanceof LoadingPanel)

/** What all nodes descend from. */
export const anyNode = EngineNode.prototype

/** What is left has an owner: overlays and widgets that only wait to be used again are gone, also for the renderer. */
export async function dropIdleWidgets() {
  app.statusOverlays.dispose()
  app.displayPool.clear()
  for (let i = 0; i < 2; i++) await new Promise(requestAnimationFrame)
}

/** On a busy machine, pictures wait long for their turn. */
export const isLoading = () => app.loadManager.isBusy
