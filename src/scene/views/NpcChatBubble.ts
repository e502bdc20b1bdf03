import type { EngineNode } from '../../platform/engine/EngineNode'

/** What an NPC says, for five seconds. */
export class NpcChatBubble {
  constructor(readonly container: EngineNode) {}

  /** In points of the container. */
  show(_text: string, _x: number, _y: number) {}
  dispose() {}
}
