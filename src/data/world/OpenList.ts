import type { PathNode } from './PathNode'

/** The cells where a path search can continue, cheapest first. A binary heap that is reused for all searches. */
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

  /** Call this also when a node has become cheaper. */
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

  /** Starts at the top. */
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
