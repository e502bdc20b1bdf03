import { NxNode } from '../display/NxNode'

/** Stacks parts in a new node of their size. `align`: 0 = left, 0.5 = centred. */
export function newColumn(parts: readonly NxNode[], gap: number, align = 0) {
  const column = new NxNode()
  const width = Math.max(0, ...parts.map((part) => part.width))
  let y = parts.reduce((height, part) => height + part.height + gap, parts.length ? -gap : 0)
  column.setContentSize(width, y)
  for (const part of parts) {
    part.setAnchorPoint(align, 1)
    part.setPosition(align * width, y)
    column.addChild(part)
    y -= part.height + gap
  }
  return column
}
