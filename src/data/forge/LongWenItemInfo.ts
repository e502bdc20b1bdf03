import { LongWenBase } from './LongWenBase'

/** Types of items in the bag for dragon patterns. */
export const LONGWENTYPE = { pattern: 1, essence: 3 } as const

/** A pattern or a stack of essence, as in the messages. */
export interface PatternStack {
  templateId: number
  level: number
  count: number
}

/** A dragon pattern in the bag, or a stack of essence. Its experience row is that of its own level. */
export class LongWenItemInfo extends LongWenBase {
  count = 0
  /** Whether the player has asked the server to resolve it. */
  isResolving = false

  /** One of `LONGWENTYPE`. */
  constructor(readonly type: number) {
    super()
  }

  static of(type: number, { templateId, level, count }: PatternStack) {
    const item = new LongWenItemInfo(type)
    item.setInfo(templateId, level, count)
    return item
  }

  setInfo(templateId: number, level: number, count: number) {
    this.setItem(templateId, level, level)
    this.count = count
  }

  /** Returns the essence that the player gets for dismantling it. */
  getResolveNum() {
    const held = this.expTemplateInfo?.getTotalExp(this.myAttr.length) ?? 0
    return this.count * (this.itemTemplate?.smelterExp ?? 0) + held
  }
}
