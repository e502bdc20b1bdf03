import { describe, expect, it } from 'vitest'
import { ByteArray } from '../../core/ByteArray'
import { TriggerInfo, triggerList } from './TriggerInfo'

describe('TriggerInfo', () => {
  it.each([
    ['1$1019$0$0$1$-1$0$0', { type: 1, eventType: 1019, step: 0, text: '0', params: [1, -1, 0, 0] }],
    [
      '3$103$2$$9007199254740991$12a$$x$9',
      { type: 3, eventType: 103, step: 2, text: '', params: [2 ** 53 - 1, 12, NaN, NaN] },
    ],
  ])('reads %s', (source, fields) => {
    expect(new TriggerInfo().initWithString(source)).toMatchObject(fields)
  })

  it('keeps its values when the text is too short', () => {
    const trigger = new TriggerInfo({ type: 3 })
    expect(() => trigger.initWithString('1$1019$0$0$1$-1$0')).toThrow('TriggerInfo param error:1$1019$0$0$1$-1$0')
    expect(trigger.type).toBe(3)
  })

  it('keeps the values from its constructor', () => {
    const trigger = new TriggerInfo({ type: 9, pos: { x: 1, y: 2 } })
    expect(trigger).toMatchObject({ type: 9, eventType: 0, text: '', params: [], pos: { x: 1, y: 2 } })
  })

  it('reads counts below 1 as an empty list', () => {
    const buffer = new ByteArray()
    buffer.writeInt(-1)
    triggerList.write(buffer, [new TriggerInfo({ type: 3, eventType: 103, params: [100510] })])
    buffer.setPosition(0)
    expect(triggerList.read(buffer)).toEqual([])
    expect(triggerList.read(buffer)).toMatchObject([{ eventType: 103, params: [100510, 0, 0, 0] }])
    expect(buffer.bytesAvailable).toBe(0)
  })
})
