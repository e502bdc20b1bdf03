import { gameData } from '../../core/app'
import type { Size } from '../../platform/engine/EngineNode'
import type { NxNode } from '../../ui/display/NxNode'

/**
 * Places a node of a scene layer in the middle of the window, and scales it so that a picture of this size fills the
 * window.
 */
export function fillWindow(node: NxNode, { width, height }: Size) {
  const { screenWidth, screenHeight, screenEdge, GAME_SCALE } = gameData
  node.setPosition(screenWidth / 2 / GAME_SCALE, screenHeight / 2 / GAME_SCALE)
  node.setScale(Math.max(1, (screenWidth + 2 * screenEdge) / width, screenHeight / height) / GAME_SCALE)
}
