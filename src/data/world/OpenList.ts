import type { PathNode } from './PathNode'

/**
 * The cells from which a search may go on, the most promising first: a binary heap in which equals don't pass each other.
 * It keeps its room from one search to the next.
 */
export class OpenList {
  private readonly nodes: PathNode[] = []
  private count = 0

  clear() {
    this.count = 0
  }

  add(node: PathNode) {
    node.heapIndex = this.count++
    this.moveUp(node)
  }

  takeFirst() {
    if (!this.count) return undefined
    const first = this.at(0)
    const last = this.at(--this.count)
    if (this.count) this.moveDown(last)
    first.heapIndex = -1
    return first
  }

  /** Also for a node that has become cheaper. */
  moveUp(node: PathNode) {
    let place = node.heapIndex
    while (place) {
      const above = (place - 1) >> 1
      const parent = this.at(above)
      if (parent.f <= node.f) break
      this.put(parent, place)
      place = above
    }
    this.put(node, place)
  }

  /** From the top. */
  private moveDown(node: PathNode) {
    let place = 0
    for (;;) {
      let below = place * 2 + 1
      if (below + 1 < this.count && this.at(below + 1).f < this.at(below).f) below++
      if (below >= this.count || this.at(below).f >= node.f) break
      this.put(this.at(below), place)
      place = below
    }
    this.put(node, place)
  }

  private at(place: number) {
    return this.nodes[place] as PathNode
  }
  private put(node: PathNode, place: number) {
    this.nodes[place] = node
    node.heapIndex = place
  }
}
