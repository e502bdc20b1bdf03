import { byte, countOrNone, int, kind, list, readItems, short, text } from '../../core/kinds'
import { record } from '../../core/record'
import type { Point } from '../../platform/engine/EngineNode'

const PARAMS = 4

/** Tables always hold four; missing ones are written as 0. */
const params = kind(
  PARAMS * int.least,
  (from) => readItems(from, PARAMS, int),
  (to, values: number[]) => {
    if (values.length > PARAMS) throw new RangeError(`A trigger takes ${PARAMS} parameters, not ${values.length}`)
    for (let i = 0; i < PARAMS; i++) int.write(to, values[i] ?? 0)
  },
)

/**
 * Names one action of the client and its arguments: open a window, walk to an NPC, run a guide step. Tables, links in
 * rich texts and code carry them. Whoever runs one treats it as read-only.
 */
export class TriggerInfo extends record({
  /** Selects the handler. */
  type: byte,
  /** Selects the action; means something only together with the type. */
  eventType: short,
  step: byte,
  text,
  params,
}) {
  /** Where a link in a rich text was tapped. */
  declare pos?: Point

  constructor(values?: Partial<TriggerInfo>) {
    super({ type: 0, eventType: 0, step: 0, text: '', params: [], ...values })
  }

  /**
   * Reads "type$eventType$step$text$…" with four parameters. A piece without a number becomes NaN, which equals nothing
   * and is not above 0.
   */
  initWithString(source: string) {
    const pieces = source.split('$')
    if (pieces.length < 8) throw new Error(`TriggerInfo param error:${source}`)
    const [type = '', eventType = '', step = '', message = '', ...rest] = pieces
    this.type = Number.parseInt(type, 10)
    this.eventType = Number.parseInt(eventType, 10)
    this.step = Number.parseInt(step, 10)
    this.text = message
    this.params = rest.slice(0, PARAMS).map((piece) => Number.parseInt(piece, 10))
    return this
  }
}

/** The form in which every table holds triggers. */
export const triggerList = list(countOrNone(int), TriggerInfo)
