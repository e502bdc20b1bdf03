import { app } from '../../src/core/app'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import type { EngineNode } from '../../src/platform/engine/EngineNode'
import { TouchDispatcher } from '../../src/platform/engine/TouchDispatcher'
import { NxImageView } from '../../src/ui/display/NxImageView'
import { NxLabel } from '../../src/ui/display/NxLabel'
import { NxSprite } from '../../src/ui/display/NxSprite'
import { hasTabs, tabsOf } from '../tabsOf'
import { visibleNodes } from '../visibleNodes'

/** A tour of all windows in the running client. The page loads this module beside the game. */

interface Stop {
  name: string
  /** The window or page that is shown. */
  view: EngineNode
}

/** Buttons that only show something. */
const JUST_SHOWS = /^(tips|help|rank|record|preview|info|left|right)\w*Btn/i

function tap(node: EngineNode) {
  const { x, y } = node.toWorld(node.width / 2, node.height / 2)
  const touches = new TouchDispatcher(app.scene)
  touches.began(1, x, y)
  touches.ended(1, x, y)
}

/** Milliseconds. Pages wait for their background, but not forever. */
const LONGEST_WAIT = 10_000

/** Waits until the opened page is filled and its pictures are loaded. */
async function settle() {
  // New roles are shown instructions again and again.
  app.sceneModule?.panelController?.hideNpcPanel()
  for (let calm = 0; calm < 3; calm = app.loadManager.isBusy ? 0 : calm + 1) await new Promise(requestAnimationFrame)
}

/** Opens all windows, or those with these names, and every tab that the player may open. */
function* pages(names = Object.keys(MODULETYPE)): Generator<Stop> {
  for (const [name, id] of Object.entries(MODULETYPE)) {
    if (!names.includes(name)) continue
    // Skip the map and the start screen, which exist already.
    if (app.moduleManager.getModule(id)) continue
    app.moduleManager.openModule(id)
    const window = app.layerManager.topPanel
    if (window) yield* behindTabs({ name, view: window })
    app.layerManager.closeAllPanels()
  }
}
function* behindTabs(stop: Stop): Generator<Stop> {
  const { name, view } = stop
  if (!hasTabs(view)) return yield stop
  for (const [place, tab] of tabsOf(view).entries()) {
    view.setSelected(tab)
    const page = view.getCurrentTabPanel()
    if (page?.tabId === tab.tabId) yield* behindTabs({ name: `${name}-${place + 1}`, view: page })
  }
}

/** Yields all pages, and whatever their buttons show. */
async function* everything(names?: string[]): AsyncGenerator<Stop> {
  for (const page of pages(names)) {
    await settle()
    yield page
    const window = app.layerManager.topPanel
    for (const button of [...visibleNodes(page.view)].filter(({ name }) => JUST_SHOWS.test(name))) {
      if (button.released) continue
      tap(button)
      await settle()
      yield { name: `${page.name}-${button.name}`, view: app.layerManager.topPanel ?? page.view }
      while (app.layerManager.topPanel !== window) app.layerManager.topPanel?.dispose()
    }
  }
}
let tour = everything()

/** Limits the tour to these windows. */
export function visit(...names: string[]) {
  tour = everything(names)
}

/** Goes to the next stop and resolves to it, or to `undefined` at the end. */
export async function resume() {
  const { value: stop } = await tour.next()
  if (!stop) return undefined
  // Some pages put their content beside themselves.
  const room = stop.view.getParent() ?? stop.view
  const isEmpty = () => ![...visibleNodes(room)].some(isDrawn)
  const end = performance.now() + LONGEST_WAIT
  const isWaiting = () =>
    isEmpty() || stop.view.children.some((part: unknown) => part instanceof NxSprite && part.isAwaited)
  while (isWaiting() && performance.now() < end) await new Promise(requestAnimationFrame)
  return { name: stop.name, isEmpty: isEmpty() }
}
const isDrawn = (node: EngineNode) =>
  node.width > 0 && (node instanceof NxSprite || node instanceof NxImageView || node instanceof NxLabel)

/** Opens all pages again and closes each at once. */
export const rush = () => void [...pages()]
