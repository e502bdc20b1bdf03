import { byte, int, kind, list, positiveCount, readItems, short, text } from '../../core/kinds'
import { record } from '../../core/record'
import type { Point } from '../../platform/engine/EngineNode'

const PARAMS = 4

/** Tables always contain four parameters. Missing ones are written as 0. */
const params = kind(
  PARAMS * int.least,
  (from) => readItems(from, PARAMS, int),
  (to, values: number[]) => {
    if (values.length > PARAMS) throw new RangeError(`A trigger takes ${PARAMS} parameters, not ${values.length}`)
    for (let i = 0; i < PARAMS; i++) int.write(to, values[i] ?? 0)
  },
)

/**
 * An action of the client with its arguments, such as opening a window, walking to an NPC or running a guide step.
 * Triggers come from tables, links in rich texts and code. Treat them as read-only.
 */
export class TriggerInfo extends record({
  /** Selects the handler. */
  type: byte,
  /** Selects the action. Each type has its own numbers. */
  eventType: short,
  step: byte,
  text,
  params,
}) {
  /** Position at which a link in a rich text was tapped. */
  declare pos?: Point

  constructor(values?: Partial<TriggerInfo>) {
    super({ type: 0, eventType: 0, step: 0, text: '', params: [], ...values })
  }

  /** Parses "type$eventType$step$text$…" with four parameters. Pieces without a number become NaN. */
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

/** The format of triggers in all tables. */
export const triggerList = list(positiveCount(int), TriggerInfo)
