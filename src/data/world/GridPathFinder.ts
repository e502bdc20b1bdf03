import { getPointAngle, getPointDistance } from '../../core/utils/points'
import type { Point } from '../../platform/engine/EngineNode'
import { lineTouches } from './lineTouches'
import { CELL_SIZE } from './mapMeasures'
import { OpenList } from './OpenList'
import { PathNode } from './PathNode'
import type { MapCell } from './SceneMapValue'

/** Straight and diagonal steps cost the same. */
const STEP_COST = 10
const MAX_STEPS = 10_000

/** The eight directions, counter-clockwise from the right. */
const directions = [
  { x: 1, y: 0 },
  { x: 1, y: -1 },
  { x: 0, y: -1 },
  { x: -1, y: -1 },
  { x: -1, y: 0 },
  { x: -1, y: 1 },
  { x: 0, y: 1 },
  { x: 1, y: 1 },
]
/** In degrees. The directions along the axes cover 40 degrees each, the diagonal ones 50. */
const AXIS_SECTOR = 40

const toCell = (pixels: number) => Math.floor(pixels / CELL_SIZE)
const toCellCentre = ({ x, y }: Point): Point => ({ x: (x + 0.5) * CELL_SIZE, y: (y + 0.5) * CELL_SIZE })

/** Finds paths across the ground of a map. Points are in pixels, rows and columns in cells. */
export class GridPathFinder {
  private nodes: readonly (readonly PathNode[])[] = []
  private readonly open = new OpenList()
  private search = 0

  loadData(cells: readonly (readonly MapCell[])[]) {
    this.nodes = cells.map((row, y) => row.map((cell, x) => new PathNode(x, y, cell)))
  }

  // The ground

  isOutside(row: number, column: number) {
    return !this.nodes[row]?.[column]
  }
  /** Returns false for cells outside the map. */
  isBlocked(row: number, column: number) {
    return this.nodes[row]?.[column]?.isStandable === false
  }
  isWalkableCell(row: number, column: number) {
    return !!this.nodes[row]?.[column]?.isWalkable
  }
  isOutOfGrid({ x, y }: Point) {
    return this.isOutside(toCell(y), toCell(x))
  }

  /**
   * Returns the centre of the nearest walkable cell, never of the point's own cell. `undefined` if the map has no other
   * walkable cell.
   */
  nearestWalkablePoint(x: number, y: number) {
    const cell = this.nearestWalkableCell(toCell(x), toCell(y))
    return cell && toCellCentre(cell)
  }

  /** Searches ring by ring: the upper edge, the lower, the left, the right. */
  private nearestWalkableCell(x: number, y: number) {
    const rows = this.nodes.length
    const columns = this.nodes[0]?.length ?? 0
    for (let ring = 1; ring <= Math.max(rows, columns); ring++) {
      const top = Math.max(y - ring, 0)
      const bottom = Math.min(y + ring, rows - 1)
      const left = Math.max(x - ring, 0)
      const right = Math.min(x + ring, columns - 1)
      const found =
        this.firstWalkable(left, top, right, top) ??
        this.firstWalkable(left, bottom, right, bottom) ??
        this.firstWalkable(left, top, left, bottom) ??
        this.firstWalkable(right, top, right, bottom)
      if (found) return found
    }
    return undefined
  }
  private firstWalkable(left: number, top: number, right: number, bottom: number) {
    for (let y = top; y <= bottom; y++) {
      for (let x = left; x <= right; x++) {
        const node = this.nodes[y]?.[x]
        if (node?.isWalkable) return node
      }
    }
    return undefined
  }

  // Paths

  /** Returns the path between two points. If the end is not walkable, the path leads to the nearest walkable cell. */
  findPath(start: Point, end: Point): Point[] | undefined {
    const from = this.nodeAt(start)
    let to = this.nodeAt(end)
    let target = { ...end }
    if (!to?.isWalkable) {
      to = this.nearestWalkableCell(toCell(end.x), toCell(end.y))
      if (to) target = toCellCentre(to)
    }
    if (!from || !to || !this.connect(from, to)) return undefined
    return from === to ? [target] : [{ ...start }, ...this.turnsUpTo(to).map(toCellCentre), target]
  }

  private nodeAt({ x, y }: Point) {
    return this.nodes[toCell(y)]?.[toCell(x)]
  }

  /** Searches a connection and stores it in the parents of the cells. */
  private connect(from: PathNode, to: PathNode) {
    const { open } = this
    const search = ++this.search
    open.clear()
    from.search = search
    from.parent = undefined
    from.g = from.f = 0
    open.add(from)
    for (let step = 0; step < MAX_STEPS; step++) {
      const current = open.takeFirst()
      if (!current || current === to) return !!current
      const g = current.g + STEP_COST
      for (const next of current.neighbours ?? this.findNeighbours(current)) {
        if (next.search !== search) {
          next.search = search
          next.parent = current
          next.g = g
          next.f = g + (Math.abs(next.x - to.x) + Math.abs(next.y - to.y)) * STEP_COST
          open.add(next)
        } else if (next.heapIndex >= 0 && g < next.g) {
          next.parent = current
          next.f -= next.g - g
          next.g = g
          open.moveUp(next)
        }
      }
    }
    return false
  }

  /** Diagonal steps must not touch a blocked cell on either side. */
  private findNeighbours(node: PathNode) {
    const { x, y } = node
    const neighbours: PathNode[] = []
    for (let row = y - 1; row <= y + 1; row++) {
      for (let column = x - 1; column <= x + 1; column++) {
        const next = this.nodes[row]?.[column]
        if (!next?.isStandable || next === node) continue
        const isDiagonal = row !== y && column !== x
        if (!isDiagonal || !(this.isBlocked(row, x) || this.isBlocked(y, column))) neighbours.push(next)
      }
    }
    node.neighbours = neighbours
    return neighbours
  }

  /** Returns as few turns as possible, so that the next one is always in sight. Jump areas keep every cell. */
  private turnsUpTo(end: PathNode) {
    const way: PathNode[] = []
    for (let node: PathNode | undefined = end; node; node = node.parent) way.push(node)
    const start = way.pop() as PathNode

    const turns: PathNode[] = []
    let anchor = start
    let previous = start
    while (way.length) {
      const node = way.pop() as PathNode
      if (previous !== start && (node.isJumpArea || lineTouches(anchor, node, this.isBlockedAt))) {
        turns.push(previous)
        anchor = previous
      }
      previous = node
    }
    return turns
  }
  private readonly isBlockedAt = (x: number, y: number) => this.isBlocked(y, x)

  /**
   * Shortens the path by this distance if the new end is walkable. `degrees` rotates the new end around the old one.
   */
  trimPath(path: readonly Point[], stopDistance: number, degrees = 0): Point[] {
    const [before, last] = path.slice(-2)
    if (!before || !last || stopDistance <= 0) return [...path]
    const rest = path.slice(0, -1)
    if (getPointDistance(before, last) <= stopDistance) return rest
    const angle = getPointAngle(before, last) + (degrees * Math.PI) / 180
    const end = { x: last.x - Math.cos(angle) * stopDistance, y: last.y - Math.sin(angle) * stopDistance }
    return [...rest, this.isWalkableCell(toCell(end.y), toCell(end.x)) ? end : last]
  }

  /**
   * Returns the centre of the farthest free cell in a direction, or beside it if the first step is blocked. Degrees
   * count counter-clockwise from the right. The cell may be outside the map.
   */
  findPointInDirection(point: Point, degrees: number, maxCells: number): Point | undefined {
    const x = toCell(point.x)
    const y = toCell(point.y)
    if (this.isBlocked(y, x)) return undefined
    const angle = degrees < 0 ? degrees + 360 : degrees
    const stepTo = (direction: number, cells = 1) => {
      const step = directions[(direction + directions.length) % directions.length] as Point
      const cell = { x: x + step.x * cells, y: y + step.y * cells }
      // The server lets nobody slip diagonally between two blocked cells.
      const isGap = this.isBlocked(cell.y - step.y, cell.x) && this.isBlocked(cell.y, cell.x - step.x)
      return isGap || this.isBlocked(cell.y, cell.x) ? undefined : cell
    }

    const axis = Math.round(angle / 90)
    const isAlongAxis = Math.abs(angle - axis * 90) <= AXIS_SECTOR / 2
    const direction = isAlongAxis ? axis * 2 : Math.floor(angle / 90) * 2 + 1
    const aside = angle > direction * 45 || angle === 0 ? 1 : -1
    let farthest = stepTo(direction)
    if (!farthest) farthest = stepTo(direction + aside) ?? stepTo(direction + aside * 2) ?? stepTo(direction - aside)
    else {
      for (let cells = 2; cells <= maxCells; cells++) {
        const next = stepTo(direction, cells)
        if (!next) break
        farthest = next
      }
    }
    return farthest && toCellCentre(farthest)
  }

  // Part of the agreed interface, not called yet

  isJumpArea(row: number, column: number) {
    return !!this.nodes[row]?.[column]?.isJumpArea
  }
}
