import { expect, test } from 'vitest'
import { EngineNode } from './EngineNode'

function family(...depths: number[]) {
  const parent = new EngineNode()
  for (const [i, z] of depths.entries()) {
    const child = new EngineNode()
    child.name = String(i)
    parent.addChild(child, z)
  }
  const [first, ...others] = parent.children as [EngineNode, ...EngineNode[]]
  return { parent, first, others, order: () => parent.drawnChildren.map(({ name }) => name).join('') }
}

test('what comes later to a depth lies above what is there', () => {
  const { parent, first, order } = family(0, 0, -1, 5, 0)
  expect(order()).toBe('20143')
  first.setZ(0)
  expect(order()).toBe('20143')
  first.setZ(3)
  first.setZ(0)
  expect(order()).toBe('21403')
  parent.addChild(first, -1)
  expect(order()).toBe('20143')
})

test('millions of changes later the order is still right', () => {
  const { first, order } = family(0, 0, 1, -1)
  for (let i = 0; i < 3e6; i++) first.setZ(i % 3)
  expect(order()).toBe('3120')
})
