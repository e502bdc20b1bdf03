import { expect, it } from 'vitest'
import { SceneDepthSorter, type SortedView } from './SceneDepthSorter'

/** A view on the map, 40 wide and 100 high. */
class Standing implements SortedView {
  depth = -1
  clicked = false
  private isListed = false

  constructor(
    private readonly id: number,
    readonly place: { x: number; y: number },
    private readonly values: { isNeeded?: boolean; isClickable?: boolean } = {},
  ) {}

  getObjId = () => this.id
  getScenePos = () => this.place
  getContentSize = () => ({ width: 40, height: 100 })
  isNeedZList = () => this.values.isNeeded ?? true
  isInView = () => true
  isInDepthList = () => this.isListed
  isClickable = () => this.values.isClickable ?? true
  setInDepthList(isListed: boolean) {
    this.isListed = isListed
  }
  setDepth(depth: number) {
    this.depth = depth
  }
  onClicked() {}
}

function sort(...views: Standing[]) {
  const sorter = new SceneDepthSorter()
  for (const view of views) sorter.addToZList(view)
  for (let frame = 0; frame < 15; frame++) sorter.update()
  return sorter
}

it('puts views that are further down in front, and the higher id of equal ones', () => {
  const far = new Standing(3, { x: 0, y: 100 })
  const near = new Standing(1, { x: 0, y: 300 })
  const twin = new Standing(2, { x: 0, y: 300 })
  const horse = new Standing(4, { x: 0, y: 0 }, { isNeeded: false })
  const sorter = sort(twin, near, horse, far)
  expect([far, near, twin, horse].map(({ depth }) => depth)).toEqual([0, 5, 10, -1])
  far.place.y = 400
  sorter.updateInZList(far)
  sorter.removeFromZList(near)
  for (let frame = 0; frame < 15; frame++) sorter.update()
  expect([twin, far].map(({ depth }) => depth)).toEqual([0, 5])
})

it('finds the foremost view that can be tapped', () => {
  const back = new Standing(1, { x: 100, y: 200 })
  const front = new Standing(2, { x: 110, y: 250 })
  const mist = new Standing(3, { x: 100, y: 260 }, { isClickable: false })
  const sorter = sort(front, mist, back)
  const found = [
    { x: 105, y: 180 },
    { x: 85, y: 180 },
    { x: 120, y: 100 },
    { x: 121, y: 100 },
    { x: 110, y: 251 },
  ]
  expect(found.map((point) => sorter.findAt(point))).toEqual([front, back, back, undefined, undefined])
})
