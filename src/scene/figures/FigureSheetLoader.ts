import { app } from '../../core/app'
import type { ResourceEntry } from '../../core/loading/ResourceEntry'
import type { FigurePart } from '../../data/player/FigureStyleInfo'

/**
 * Holds the sheets that a figure shows. When it needs others, it lets go of the old ones once all new ones are there, so
 * that the figure never goes out between two actions.
 */
export class FigureSheetLoader {
  /** Sheets that it holds, and whether they are there. */
  private readonly held = new Map<string, boolean>()
  /** By part; "" for one that does not show. */
  private readonly wanted: string[] = []

  constructor(
    private readonly onLoaded: () => void,
    /** How long the sheets are kept when nobody holds them; one of the release kinds. */
    private readonly loadKind: number,
  ) {}

  /** `onLoaded` follows, at once for what is there. */
  load(parts: readonly FigurePart[]) {
    const { wanted } = this
    wanted.length = parts.length
    for (let i = 0; i < parts.length; i++) wanted[i] = parts[i]?.sheetPath ?? ''
    // As with most actions: a crowd begins several on each frame.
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

  /** Also when a lost sheet has come after all. */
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

  /** Lets go of everything. */
  clear() {
    this.wanted.length = 0
    for (const path of this.held.keys()) this.drop(path)
  }
  private drop(path: string) {
    this.held.delete(path)
    app.loadManager.releaseQuote(path, this)
  }
}
