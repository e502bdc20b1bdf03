import type { EngineNode } from '../src/platform/engine/EngineNode'
import { spriteFrameCache } from '../src/platform/engine/SpriteFrameCache'
import { visibleNodes } from './visibleNodes'

/** Returns which of these pictures a widget shows. */
export function framesIn(node: EngineNode, ...names: string[]) {
  const shown = new Set([...visibleNodes(node)].map((part) => Reflect.get(part, 'texture')))
  return names.filter((name) => shown.has(spriteFrameCache.get(name)))
}
