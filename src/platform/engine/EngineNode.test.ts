import { expect, test } from 'vitest'
import { EngineNode } from './EngineNode'
import { Picture } from './Picture'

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

test('draws a node above those that came to the same depth before it', () => {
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

test('draws nodes in the right order after millions of changes', () => {
  const { first, order } = family(0, 0, 1, -1)
  for (let i = 0; i < 3e6; i++) first.setZ(i % 3)
  expect(order()).toBe('3120')
})

test('draws a node where its coordinates say', () => {
  const parent = new EngineNode()
  const view = new Picture()
  const child = new EngineNode(view)
  parent.addChild(child)
  for (const [i, node] of [parent, child].entries()) {
    node.setContentSize(100, 60 + i)
    node.setAnchorPoint(0.5, 0.25)
    node.setPosition(300 + i, 200)
    node.setScale(2, 0.5 - i)
    node.setRotation(30 + 15 * i)
  }
  const place = child.toWorld(10, 20)
  const drawn = view.toGlobal({ x: 10, y: -20 })
  expect(drawn.x).toBeCloseTo(place.x)
  expect(-drawn.y).toBeCloseTo(place.y)
  const { x, y } = child.toLocal(place.x, place.y)
  expect([x, y].map(Math.round)).toEqual([10, 20])
})

test('a culled node is visible again under its next parent', () => {
  const view = new Picture()
  const node = new EngineNode(view)
  for (const place of [new EngineNode(), new EngineNode()]) {
    place.addChild(node)
    expect(view.culled).toBe(false)
    node.setCulled(true)
    expect(view.culled).toBe(true)
  }
})

test('opacity and color apply to children only while cascading is enabled', () => {
  const [parent, child, grandchild] = [0, 1, 2].map(() => new Picture())
  const nodes = [parent, child, grandchild].map((view) => new EngineNode(view)) as [EngineNode, EngineNode, EngineNode]
  nodes[0].addChild(nodes[1])
  nodes[1].addChild(nodes[2])
  /** Opacity, blue, green and red, in the renderer's order. */
  const shown = () => [child, grandchild].map((view) => view?.item.color.toString(16))
  nodes[0].setOpacity(51)
  nodes[0].setColor(0xff8000)
  expect(shown()).toEqual(['ffffffff', 'ffffffff'])
  nodes[0].setCascadeOpacityEnabled(true)
  expect(shown()).toEqual(['33ffffff', 'ffffffff'])
  nodes[0].setCascadeColorEnabled(true)
  nodes[1].setCascadeColorEnabled(true)
  expect(shown()).toEqual(['330080ff', 'ff0080ff'])
  nodes[1].setColor(0x80ff20)
  nodes[0].setOpacity(255)
  expect(shown()).toEqual(['ff008080', 'ff008080'])
  nodes[0].setCascadeColorEnabled(false)
  expect(shown()).toEqual(['ff20ff80', 'ff20ff80'])
})
