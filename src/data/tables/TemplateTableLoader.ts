import { app, gameData } from '../../core/app'
import { ByteArray } from '../../core/ByteArray'
import { errorText } from '../../core/log'
import { say } from '../../core/say'
import { RANDOM_NAMES, WORD_FILTER } from './TemplateRegistry'

/** Bytes after which the rest waits for the next frame. */
const SLICE = 60000
/** Nobody reads these any more. */
const RETIRED = [62, 77, 85]

/**
 * Reads the template file into the tables of the registry. The file is a number that means nothing, a count, and so many
 * tables: a type, a length and the body, which belongs to whoever reads the type.
 */
export class TemplateTableLoader {
  private reading: Iterator<void> | undefined
  private unknownTypes = ''
  private onComplete: (() => void) | undefined
  private onFailed: ((error: unknown) => void) | undefined

  /**
   * One of the two is called when it is over; after a failure the tables before the damaged one can be used. Asked again
   * before that, the loader goes on with what it reads and calls the new ones.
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

  /** Pauses after every slice. */
  private *read(file: ByteArray) {
    let sliceStart = file.getPosition()
    file.readInt()
    for (let left = file.readUByte(); left > 0; left--) {
      const type = file.readUByte()
      try {
        // A buffer of its own keeps a record from running on into the next table.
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

  /** The list that goes on with the body, if any. */
  private open(type: number, body: ByteArray) {
    const list = gameData.templates.getList(type)
    list?.init(body)
    if (type === WORD_FILTER) gameData.wordFilter.initData(body)
    else if (type === RANDOM_NAMES) gameData.randomNames.initData(body)
    else if (!list && !RETIRED.includes(type)) this.unknownTypes += `${type}  `
    return list
  }
}
