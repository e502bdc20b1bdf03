import { PathIndex } from '../PathIndex'

const STORE = 'files'
/**
 * Milliseconds to wait for the browser's storage. In some browsers it never responds, and the game must start anyway.
 */
const LONGEST_WAIT = 3000

const resultOf = <T>(request: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })
async function connect(storage = indexedDB) {
  const request = storage.open('downloads')
  request.onupgradeneeded = () => request.result.createObjectStore(STORE)
  return resultOf(request)
}
const isOpen = (connection: Promise<IDBDatabase>) =>
  connection.then((database) => !!database.transaction(STORE)).catch(() => false)
const inTime = <T>(answer: Promise<T>) =>
  new Promise<T>((resolve, reject) => {
    setTimeout(() => reject(new Error('The storage of the browser does not respond')), LONGEST_WAIT)
    answer.then(resolve, reject)
  })

/**
 * Downloaded files, which the browser stores permanently. Files that it deletes are downloaded again. Files that it
 * refuses to store are kept until the page is closed.
 */
export class DownloadedFiles {
  private readonly index = new PathIndex()
  private readonly unstored = new Map<string, Uint8Array>()
  private connection: Promise<IDBDatabase> | undefined
  private frame: HTMLIFrameElement | undefined

  /** `version` returns the version of the shipped file. Downloads are dropped when it changes. */
  constructor(private readonly version: (path: string) => string) {}

  async open() {
    try {
      for (const key of await inTime(this.use('readonly', (store) => resultOf(store.getAllKeys())))) {
        const [path = ''] = String(key).split('?')
        if (key === this.key(path)) this.index.add(path)
        else this.drop(key)
      }
    } catch (error) {
      console.warn('Downloads are not stored:', error)
    }
  }

  /** Retries with a new connection if the old one has ended. Phones end it while the page is in the background. */
  private async use<T>(mode: IDBTransactionMode, work: (store: IDBObjectStore) => Promise<T>) {
    const run = async (connection: Promise<IDBDatabase>) =>
      work((await connection).transaction(STORE, mode).objectStore(STORE))
    this.connection ??= connect()
    const { connection } = this
    try {
      return await run(connection)
    } catch (error) {
      // For example, the disk is full. Other files are still being read, and a new connection would interrupt them.
      if (await isOpen(connection)) throw error
      if (this.connection === connection) this.connection = this.reconnect()
      return run(this.connection)
    }
  }
  /** Connects from a hidden frame, because Safari gives each document only one connection. */
  private async reconnect() {
    this.frame ??= document.createElement('iframe')
    this.frame.hidden = true
    // This also gives an old frame a new document.
    document.body.append(this.frame)
    return connect(this.frame.contentWindow?.indexedDB)
  }
  private key(path: string) {
    return `${path}?${this.version(path)}`
  }

  has(path: string) {
    return this.index.has(path)
  }
  hasFile(path: string) {
    return this.index.hasFile(path)
  }

  /** Resolves to `undefined` if the browser has deleted the file. */
  async read(path: string): Promise<Uint8Array | undefined> {
    if (!this.hasFile(path)) return undefined
    const bytes = this.unstored.get(path) ?? (await this.find(path))
    if (!bytes) this.index.delete(path)
    return bytes
  }
  private async find(path: string): Promise<Uint8Array | undefined> {
    try {
      return await inTime(this.use('readonly', (store) => resultOf(store.get(this.key(path)))))
    } catch {
      return undefined
    }
  }

  /** The files can be read at once. The browser stores them in the background. */
  write(files: ReadonlyMap<string, Uint8Array>) {
    for (const [path, bytes] of files) {
      this.index.add(path)
      this.unstored.set(path, bytes)
    }
    void this.keep(files)
  }
  private async keep(files: ReadonlyMap<string, Uint8Array>) {
    try {
      await this.use('readwrite', (store) => {
        for (const [path, bytes] of files) store.put(bytes, this.key(path))
        return new Promise<void>((resolve, reject) => {
          store.transaction.oncomplete = () => resolve()
          store.transaction.onabort = () => reject(store.transaction.error)
        })
      })
      for (const [path, bytes] of files) if (this.unstored.get(path) === bytes) this.unstored.delete(path)
    } catch {
      // Delete the old copies too, so that the next session does not read them.
      for (const path of files.keys()) this.drop(this.key(path))
    }
  }

  remove(path: string) {
    if (!this.hasFile(path)) return
    this.index.delete(path)
    this.unstored.delete(path)
    this.drop(this.key(path))
  }
  private drop(key: IDBValidKey) {
    // Without a database there is nothing to delete.
    this.use('readwrite', (store) => resultOf(store.delete(key))).catch(() => {})
  }
}
