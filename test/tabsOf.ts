import type { EngineNode } from '../src/platform/engine/EngineNode'
import { UITabButtonII } from '../src/ui/display/UITabButtonII'
import { NxBaseGroupTabPanel } from '../src/ui/panels/NxBaseGroupTabPanel'
import { NxBaseMainPanel } from '../src/ui/panels/NxBaseMainPanel'
import { visibleNodes } from './visibleNodes'

export const hasTabs = (node: EngineNode): node is NxBaseMainPanel | NxBaseGroupTabPanel =>
  node instanceof NxBaseMainPanel || node instanceof NxBaseGroupTabPanel

/** Returns the view's own tabs, without those of the page that it shows. */
export const tabsOf = (view: EngineNode) =>
  [...visibleNodes(view)].filter(
    (node): node is UITabButtonII => node instanceof UITabButtonII && ownerOf(node) === view,
  )
function ownerOf(tab: EngineNode) {
  let owner = tab.getParent()
  while (owner && !hasTabs(owner)) owner = owner.getParent()
  return owner
}
