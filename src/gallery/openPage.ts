import { app } from '../core/app'
import type { EngineNode } from '../platform/engine/EngineNode'

/** Opens a window at a tab, or at a group and its tab. Returns the visible page. */
export function openPage<P extends EngineNode>(
  PageClass: abstract new (...options: never[]) => P,
  moduleId: number,
  ...tabs: number[]
): P {
  app.moduleManager.openModule(moduleId, tabs)
  const page = findNode(app.scene, (node): node is P => node instanceof PageClass)
  if (!page) throw new Error(`${PageClass.name} did not open`)
  return page
}

function findNode<P extends EngineNode>(root: EngineNode, isWanted: (node: EngineNode) => node is P): P | undefined {
  if (isWanted(root)) return root
  for (const child of root.children) {
    const found = findNode(child, isWanted)
    if (found) return found
  }
  return undefined
}
