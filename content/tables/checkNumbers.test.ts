import { expect, test } from 'vitest'
import { byte, int, list, long, short, text, ubyte, uint, ushort } from '../../src/core/kinds'
import { record } from '../../src/core/record'
import { checkNumbers } from './checkNumbers'

const Price = record({ money: ubyte, amount: int })
const Goods = record({
  kind: byte,
  templateId: int,
  stock: ushort,
  prices: list(ubyte, Price),
  place: short,
  since: uint,
  sold: long,
  name: text,
})
const fine = {
  kind: -1,
  templateId: 7,
  stock: 65_535,
  prices: [{ money: 255, amount: -5 }],
  place: -9,
  since: 2 ** 32 - 1,
  sold: 2 ** 50,
  name: '剑',
}

test.each([
  ['nothing', {}, ''],
  ['a signed byte', { kind: 200 }, 'kind: 200'],
  ['a negative number', { stock: -1 }, 'stock: -1'],
  ['a number in a list', { prices: [{ money: 256, amount: 1 }] }, 'prices: 256'],
  ['a count', { prices: Array(256).fill(fine.prices[0]) }, 'prices: 256'],
  ['a fraction', { place: 0.5 }, 'place: 0.5'],
  ['a time after 2106', { since: 2 ** 32 }, 'since: 4294967296'],
  ['a text', { name: '剑'.repeat(20_000) }, 'name: A text'],
])('rejects %s, with its table, row and field', (_, wrong, fault) => {
  const check = () => checkNumbers('GoodsList', Goods, [fine, { ...fine, ...wrong }])
  if (fault) expect(check).toThrow(`GoodsList, row 2 (templateId 7), ${fault}`)
  else expect(check).not.toThrow()
})
