import { world } from '../../content/tables/worldTables'
import { ByteArray } from '../../src/core/ByteArray'
import { int, list } from '../../src/core/kinds'
import { ItemTemplateInfo } from '../../src/data/tables/ItemTemplateInfo'
import { ItemTemplateList } from '../../src/data/tables/ItemTemplateList'
import { type Figure, ratioOf, timeOf } from './figures'

const ITEMS = 50_000
const ROUNDS = 9

export function measureTables(): Figure[] {
  const { goods } = world
  const body = new ByteArray()
  const rows = Array.from({ length: ITEMS }, (_, i) => ({
    ...(goods[i % goods.length] as (typeof goods)[0]),
    templateId: i,
  }))
  list(int, ItemTemplateInfo).write(body, rows)
  const bytes = body.toBytes()

  const times = Array.from(
    { length: ROUNDS },
    () => [timeOf(() => parse(bytes)), timeOf(() => parseByHand(bytes))] as const,
  )
  return [{ name: 'A table of 50,000 items, times a loop written by hand', value: ratioOf(times), most: 2 }]
}

function parse(bytes: Uint8Array) {
  const items = new ItemTemplateList()
  items.init(new ByteArray().wrap(bytes))
  while (!items.isComplete) items.parse()
  return items.records
}

/** Reads the same table without records and kinds: field by field, straight from the bytes. */
function parseByHand(bytes: Uint8Array) {
  const view = new DataView(bytes.buffer)
  const decoder = new TextDecoder()
  let at = 0
  const step = (count: number) => {
    at += count
    return at - count
  }
  const byte = () => view.getInt8(step(1))
  const flag = () => byte() === 1
  const short = () => view.getInt16(step(2))
  const int = () => view.getInt32(step(4))
  const text = () => {
    const length = short()
    return decoder.decode(bytes.subarray(step(length), at))
  }
  const numbers = (count: number) => {
    const values: number[] = []
    for (let i = 0; i < count; i++) values.push(int())
    return values
  }
  const triggers = () => {
    const values: object[] = []
    for (let left = int(); left > 0; left--) {
      values.push({ type: byte(), eventType: short(), step: byte(), text: text(), params: numbers(4) })
    }
    return values
  }

  const items = new Map<number, object>()
  for (let left = int(); left > 0; left--) {
    const item = {
      category: int(),
      templateId: int(),
      name: text(),
      resId: int(),
      icon: int(),
      iconSheet: byte(),
      gainIcon: int(),
      gainIconSheet: byte(),
      descriptionKey: text(),
      sourceText: text().replaceAll('\\n', '\n'),
      quality: byte(),
      useLevel: short(),
      career: byte(),
      sellPrice: int(),
      tradeFlags: byte(),
      cansell: flag(),
      canHeCheng: flag(),
      canuse: flag(),
      maxCount: int(),
      effectParams: numbers(8),
      triggers: triggers(),
      triggersUse: triggers(),
      batchUse: flag(),
      strengthMaxLv: int(),
      expireTime: int(),
      unused: short(),
      level: short(),
      hasJueBan: text() !== '',
      smelterExp: int(),
      canQuickUse: byte(),
      exchangeIntegral: int(),
      dayLimitUse: text().split(',').filter(Boolean).map(Number),
      sellNotice: flag(),
      dropEffectId: int(),
    }
    items.set(item.templateId, item)
  }
  if (at !== bytes.length) throw new Error(`The records end at ${at} of ${bytes.length} bytes`)
  return items
}
