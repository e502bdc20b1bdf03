import { app, gameData } from '../../core/app'
import { ByteArray } from '../../core/ByteArray'
import { errorText } from '../../core/log'
import { say } from '../../core/say'
import { RANDOM_NAMES, WORD_FILTER } from './TemplateRegistry'

/** In bytes. After reading this much, the loader waits for the next frame. */
const SLICE = 60000
/** Types of tables that are no longer used. */
const RETIRED = [62, 77, 85]

/**
 * Reads the template file into the tables of the registry. Format: an unused number, the number of tables, then each
 * table with its type, its length and its content.
 */
export class TemplateTableLoader {
  private reading: Iterator<void> | undefined
  private unknownTypes = ''
  private onComplete: (() => void) | undefined
  private onFailed: ((error: unknown) => void) | undefined

  /**
   * Calls one of the callbacks at the end. After a failure, the tables before the damaged one can be used. If the
   * loader is already running, it continues with its file and only replaces the callbacks.
   */
  start(data: Uint8Array, onComplete: () => void, onFailed: (error: unknown) => void) {
    this.onComplete = onComplete
    this.onFailed = onFailed
    if (this.reading) return
    gameData.templates.reset()
    this.unknownTypes = ''
    this.reading = this.read(new ByteArray().wrap(data))
    app.ticker.addFrameCallback(this.tick, this)
  }

  private tick() {
    const { onComplete, onFailed } = this
    try {
      if (!this.reading?.next().done) return
    } catch (error) {
      this.stop()
      onFailed?.(error)
      return
    }
    this.stop()
    if (this.unknownTypes) say(`模版表未解析：${this.unknownTypes}`)
    onComplete?.()
    gameData.onTemplatesParsed()
  }

  private stop() {
    app.ticker.removeFrameCallback(this.tick, this)
    this.reading = undefined
    this.onComplete = undefined
    this.onFailed = undefined
  }

  /** Reads all tables and yields after every slice. */
  private *read(file: ByteArray) {
    let sliceStart = file.getPosition()
    file.readInt()
    for (let left = file.readUByte(); left > 0; left--) {
      const type = file.readUByte()
      try {
        // Each table has its own buffer, so that a damaged record cannot run into the next table.
        const body = new ByteArray().wrap(file.readBytes(file.readUInt()))
        const bodyStart = file.getPosition() - body.length
        const list = this.open(type, body)
        while (list && !list.isComplete) {
          list.parse()
          const position = bodyStart + body.getPosition()
          if (position - sliceStart <= SLICE) continue
          sliceStart = position
          yield
        }
      } catch (error) {
        throw new Error(`Table ${type}: ${errorText(error)}`, { cause: error })
      }
    }
  }

  /** Passes the content to its reader. Returns the list that has to parse it, if any. */
  private open(type: number, body: ByteArray) {
    const list = gameData.templates.getList(type)
    list?.init(body)
    if (type === WORD_FILTER) gameData.wordFilter.initData(body)
    else if (type === RANDOM_NAMES) gameData.randomNames.initData(body)
    else if (!list && !RETIRED.includes(type)) this.unknownTypes += `${type}  `
    return list
  }
}
