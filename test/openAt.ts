import { app } from '../src/core/app'
import { MODULETYPE } from '../src/data/types/ModuleType'
import type { EngineNode } from '../src/platform/engine/EngineNode'
import type { UITabButtonII } from '../src/ui/display/UITabButtonII'
import { hasTabs, tabsOf } from './tabsOf'

/** All windows. The other modules are the map and the start screen. */
export const windows = Object.entries(MODULETYPE).filter(
  ([, id]) => id !== MODULETYPE.sceneModule && id !== MODULETYPE.startModule,
)

/** Opens a window and selects a tab on each level, by index. Returns the page, or `undefined` if there is none. */
export function openAt(id: number, path: readonly number[]) {
  app.layerManager.closeAllPanels()
  app.moduleManager.openModule(id)
  let view: EngineNode | undefined = app.layerManager.topPanel
  for (const place of path) {
    if (!view || !hasTabs(view)) return undefined
    const tab: UITabButtonII | undefined = tabsOf(view)[place]
    if (!tab) return undefined
    view.setSelected(tab)
    const page = view.getCurrentTabPanel()
    view = page?.tabId === tab.tabId ? page : undefined
  }
  return view
}
/** Yields the tab indices of all pages in a window. */
export function* pathsOf(id: number, path: readonly number[] = []): Generator<readonly number[]> {
  const view = openAt(id, path)
  if (!view) return
  if (!hasTabs(view)) return yield path
  for (const place of tabsOf(view).keys()) yield* pathsOf(id, [...path, place])
}
