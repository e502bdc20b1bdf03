import { createHash } from 'node:crypto'
import {
  appendFileSync,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  writeFileSync,
} from 'node:fs'
import { dirname } from 'node:path'
import { whenFree } from './whenFree'

export type Bytes = Uint8Array | string
/** All files in a folder and its subfolders, or only those with these endings. */
type Source = readonly [folder: string, ...endings: string[]]
/**
 * Makes files that belong together, unless nothing has changed in `parts`, which must contain everything that they are
 * made of.
 */
export interface Maker {
  product(name: string, parts: readonly Bytes[], make: () => Promise<Record<string, Bytes>>): Promise<void>
}
interface Product {
  /** The hash of everything that the files were made of. */
  stamp: string
  files: Record<string, [size: number, hash: string]>
}
interface Step {
  sources: string
  products: Record<string, Product>
  findings?: unknown
}

export function hashOf(parts: readonly Bytes[]) {
  const hash = createHash('sha1')
  for (const part of parts) hash.update(part)
  return hash.digest('hex').slice(0, 10)
}

export function filesIn(folder: string, ...endings: string[]): string[] {
  if (!existsSync(folder)) return []
  return readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile() && (!endings.length || endings.some((ending) => entry.name.endsWith(ending))))
    .map((entry) => `${entry.parentPath}/${entry.name}`.replaceAll('\\', '/'))
    .sort()
}

export const sizeAndHash = (content: Bytes): [size: number, hash: string] => [
  Buffer.byteLength(content),
  hashOf([content]),
]

/** Returns a hash of the names and contents of all sources, without tests. */
export function stampOf(sources: readonly Source[]) {
  const files = sources.flatMap((source) => filesIn(...source)).filter((file) => !file.endsWith('.test.ts'))
  return hashOf(files.flatMap((file) => [file, readFileSync(file)]))
}

/** Writes a file in one step, so that other processes never read or write half of it. */
export function writeWhole(file: string, content: Bytes) {
  mkdirSync(dirname(file), { recursive: true })
  const draft = `${file}.${process.pid}~`
  try {
    writeFileSync(draft, content)
    whenFree(() => renameSync(draft, file))
  } catch (error) {
    // Drafts would take up a full disk.
    rmSync(draft, { force: true })
    throw error
  }
}

/** Builds files from sources, each only when something that it is made of has changed. */
export class IncrementalBuild implements Maker {
  /** The number of files that this run has made. */
  fileCount = 0
  /** Errors in the sources. They do not stop the other files. */
  readonly faults: string[] = []
  private isWorking = false
  private readonly manifest: string
  /** The list of products that an unfinished build has begun to write. The manifest lacks their new files. */
  private readonly unfinished: string
  private readonly previous: Record<string, Step>
  private readonly current: Record<string, Step> = {}
  private products: Record<string, Product> = {}

  /** `onStart` is called once, before the first file is made. */
  constructor(
    private readonly folder: string,
    private readonly onStart = () => {},
  ) {
    this.manifest = `${folder}.json`
    this.unfinished = `${folder}.begun.txt`
    this.previous =
      existsSync(folder) && existsSync(this.manifest) ? JSON.parse(readFileSync(this.manifest, 'utf8')) : {}
    if (existsSync(this.unfinished)) this.invalidate(readFileSync(this.unfinished, 'utf8').split('\n'))
  }

  /** Lets the next build make these products again. */
  private invalidate(names: readonly string[]) {
    for (const step of Object.values(this.previous)) {
      for (const name of names) {
        if (!step.products[name]) continue
        delete step.products[name]
        step.sources = ''
      }
    }
  }

  /**
   * Does the work only if one of its source files or its input from other steps has changed. Resolves to the
   * result of the work, which is stored for the runs that have nothing to do.
   */
  async step<T>(name: string, sources: readonly Source[], work: () => Promise<T>, inputs: readonly string[] = []) {
    const fingerprint = hashOf([stampOf(sources), ...inputs])
    const last = this.previous[name]
    if (last?.sources === fingerprint) {
      this.current[name] = last
      return last.findings as T
    }
    this.products = {}
    const faults = this.faults.length
    const findings = await work()
    const isFine = this.faults.length === faults
    this.current[name] = { sources: isFine ? fingerprint : '', products: this.products, findings }
    return findings
  }

  /** Makes files of the current step that belong together. `parts` must contain everything that affects them. */
  async product(name: string, parts: readonly Bytes[], make: () => Promise<Record<string, Bytes>>) {
    const { products } = this
    const stamp = hashOf(parts)
    const last = Object.values(this.previous).find((step) => step.products[name])?.products[name]
    if (last?.stamp === stamp) {
      products[name] = last
      return
    }
    if (!this.isWorking) this.onStart()
    this.isWorking = true
    const files: Product['files'] = {}
    const made = await make()
    appendFileSync(this.unfinished, `${name}\n`)
    for (const [path, content] of Object.entries(made)) {
      this.write(path, content)
      files[path] = sizeAndHash(content)
      this.fileCount++
    }
    products[name] = { stamp, files }
  }

  /** Lists files that are only drawn on request (`Backlog`). Their size is unknown until then, so it is 0. */
  defer(stamp: string, files: readonly string[]) {
    this.products[files[0] ?? ''] = { stamp, files: Object.fromEntries(files.map((path) => [path, [0, stamp]])) }
  }

  /** Writes the list of all files, and deletes those that are no longer made. */
  finish() {
    const manifest = JSON.stringify(this.current)
    if (manifest !== JSON.stringify(this.previous)) this.record(manifest)
    rmSync(this.unfinished, { force: true })
  }
  private record(manifest: string) {
    const products = Object.values(this.current).flatMap((step) => Object.values(step.products))
    const files: Product['files'] = Object.assign({}, ...products.map((product) => product.files))
    this.write('files.json', JSON.stringify(files))
    for (const file of filesIn(this.folder)) {
      const path = file.slice(this.folder.length + 1)
      if (!files[path] && path !== 'files.json') rmSync(file)
    }
    writeWhole(this.manifest, manifest)
  }

  private write(path: string, content: Bytes) {
    writeWhole(`${this.folder}/${path}`, content)
  }
}
