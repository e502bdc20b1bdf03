import { appendFileSync, existsSync, readFileSync } from 'node:fs'
import { errorText } from '../src/core/log'
import type { FileList } from '../src/platform/browser/BrowserFiles'
import { alone } from './alone'
import { type Bytes, hashOf, type Maker, sizeAndHash, writeWhole } from './IncrementalBuild'

/** Files that are drawn together, on request or when there is time. */
export interface Piece {
  files: readonly string[]
  /** Changes whenever the files may need to be drawn again. */
  stamp: string
  draw(maker: Maker): Promise<void>
}
/** By file: the stamp of its piece when it was last checked, and the hash of everything it was made of. */
type DrawnFiles = Map<string, [piece: string, parts: string]>

const listOf = (folder: string): FileList => {
  const file = `${folder}/files.json`
  return existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {}
}
/** The log of drawn files. If it has several lines for a file, the last one counts. */
const logOf = (folder: string) => `${folder}.drawn.txt`
const lineOf = (file: string, stamps: readonly string[]) => `${file}\t${stamps.join('\t')}\n`
function readLog(folder: string): DrawnFiles {
  const file = logOf(folder)
  const lines = existsSync(file) ? readFileSync(file, 'utf8').trimEnd().split('\n') : []
  return new Map(
    lines.map((line) => {
      const [name = '', piece = '', parts = ''] = line.split('\t')
      return [name, [piece, parts]]
    }),
  )
}

/** Returns the files that the last build has deferred (`IncrementalBuild.defer`) and that are not drawn yet. */
export function undrawnFiles(folder = 'dist/content'): string[] {
  const drawn = readLog(folder)
  const isDrawn = (file: string, stamp: string) => drawn.get(file)?.[0] === stamp && existsSync(`${folder}/${file}`)
  return Object.entries(listOf(folder)).flatMap(([file, [size, stamp]]) => (size || isDrawn(file, stamp) ? [] : file))
}

/**
 * Returns the list of all files with the sizes of those that were drawn after the build. Call this when all are drawn.
 */
export function completeList(folder = 'dist/content') {
  const list = listOf(folder)
  for (const [file, [size]] of Object.entries(list))
    if (!size) list[file] = sizeAndHash(readFileSync(`${folder}/${file}`))
  return list
}

/** Draws the deferred files. Several processes may do so at the same time. */
export class Backlog {
  private readonly byFile: ReadonlyMap<string, Piece>
  private readonly inProgress = new Map<Piece, Promise<void>>()
  private readonly drawn: DrawnFiles

  /** The pieces are drawn in this order, unless `need` requests one earlier. */
  constructor(
    private readonly pieces: readonly Piece[],
    private readonly folder = 'dist/content',
  ) {
    this.byFile = new Map(pieces.flatMap((piece) => piece.files.map((file) => [file, piece])))
    this.drawn = readLog(folder)
  }

  /** Resolves when the file exists and is up to date. */
  async need(file: string) {
    const piece = this.byFile.get(file)
    if (piece) await this.build(piece)
  }
  /** Draws all files, `hands` at a time. Rejects at the end if some could not be drawn. */
  async drawAll(workers: number) {
    const left = [...this.pieces]
    const faults: string[] = []
    const work = async () => {
      for (let piece = left.shift(); piece; piece = left.shift()) {
        const [file] = piece.files
        await this.build(piece).catch((error) => faults.push(`${file}: ${errorText(error)}`))
      }
    }
    await Promise.all(Array.from({ length: workers }, work))
    await alone(`${this.folder}.lock`, async () => {
      const lines = Array.from(readLog(this.folder), ([file, stamps]) => lineOf(file, stamps))
      writeWhole(logOf(this.folder), lines.join(''))
    })
    if (faults.length) throw new Error(faults.join('\n'))
  }

  private async build(piece: Piece) {
    const last = this.previousOf(piece)
    if (last?.[0] === piece.stamp) return
    const drawing =
      this.inProgress.get(piece) ?? this.draw(piece, last?.[1]).finally(() => this.inProgress.delete(piece))
    this.inProgress.set(piece, drawing)
    await drawing
  }
  private draw(piece: Piece, lastParts: string | undefined) {
    const product: Maker['product'] = async (_name, parts, make) => {
      const stamp = hashOf(parts)
      const made = stamp === lastParts ? {} : await make()
      await this.keep(piece, stamp, made)
    }
    return piece.draw({ product })
  }
  /** Locks the folder, so that no build removes files between writing and logging them. */
  private keep({ files, stamp }: Piece, parts: string, made: Record<string, Bytes>) {
    return alone(`${this.folder}.lock`, async () => {
      for (const [file, content] of Object.entries(made)) writeWhole(`${this.folder}/${file}`, content)
      for (const file of files) {
        appendFileSync(logOf(this.folder), lineOf(file, [stamp, parts]))
        this.drawn.set(file, [stamp, parts])
      }
    })
  }

  /** `undefined` if the piece has never been drawn, or if a file is missing. */
  private previousOf({ files }: Piece) {
    const isComplete = files.every((file) => existsSync(`${this.folder}/${file}`))
    return isComplete ? this.drawn.get(files[0] ?? '') : undefined
  }
}
