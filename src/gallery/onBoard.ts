import { app } from '../core/app'
import { NxNode } from '../ui/display/NxNode'

const ROW_HEIGHT = 76
const MARGIN = 60

/** Places nodes below each other on parchment, as in a window. Nodes that are anchored in their middle need an `x`. */
export function onBoard(...nodes: readonly NxNode[]) {
  const all = new NxNode()
  all.setContentSize(560, (nodes.length + 1) * ROW_HEIGHT)
  const board = app.uiFactory.newBoard('boardNew/ui_board10.png', all.width, all.height)
  board.setAnchorPoint(0, 0)
  all.addChild(board)
  nodes.forEach((node, i) => {
    node.setPosition(MARGIN + node.x, (nodes.length - i) * ROW_HEIGHT + node.y)
    all.addChild(node)
  })
  return all
}
