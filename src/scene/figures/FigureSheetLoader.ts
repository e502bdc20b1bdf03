import { app } from '../../core/app'
import type { ResourceEntry } from '../../core/loading/ResourceEntry'
import type { FigurePart } from '../../data/player/FigureStyleInfo'

/**
 * Holds the sheets that a figure needs. Releases the old ones only after all new ones are loaded, so that the figure
 * never disappears between two actions.
 */
export class FigureSheetLoader {
  /** The held sheets, and whether they are loaded. */
  private readonly held = new Map<string, boolean>()
  /** By part; "" = not shown. */
  private readonly wanted: string[] = []

  constructor(
    private readonly onLoaded: () => void,
    /** A release kind: how long unused sheets stay in memory. */
    private readonly loadKind: number,
  ) {}

  /** Calls `onLoaded` when all sheets are loaded, which can be at once. */
  load(parts: readonly FigurePart[]) {
    const { wanted } = this
    wanted.length = parts.length
    for (let i = 0; i < parts.length; i++) wanted[i] = parts[i]?.sheetPath ?? ''
    // A shortcut for most actions, because crowds start several in each frame.
    if (wanted.every(this.isHeld, this)) return this.check()
    const missing = [...new Set(wanted)].filter((path) => !this.isHeld(path))
    for (const path of missing) this.held.set(path, false)
    for (const path of missing) app.loadManager.loadPlist(path, this.arrive, this, this.loadKind)
  }
  private isHeld(path: string) {
    return !path || this.held.has(path)
  }
  private isThere(path: string) {
    return !path || this.held.get(path)
  }

  /** Also called if a sheet that failed is loaded later after all. */
  private arrive({ path }: ResourceEntry) {
    if (!this.held.has(path)) return
    this.held.set(path, true)
    this.check()
  }
  private check() {
    if (!this.wanted.every(this.isThere, this)) return
    for (const path of this.held.keys()) if (!this.wanted.includes(path)) this.drop(path)
    this.onLoaded()
  }

  /** Releases all sheets. */
  clear() {
    this.wanted.length = 0
    for (const path of this.held.keys()) this.drop(path)
  }
  private drop(path: string) {
    this.held.delete(path)
    app.loadManager.releaseQuote(path, this)
  }
}
