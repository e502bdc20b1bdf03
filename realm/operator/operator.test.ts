import { request } from 'node:http'
import { beforeEach, expect, onTestFinished, test } from 'vitest'
import { TemplateRegistry } from '../../src/data/tables/TemplateRegistry'
import { fill } from '../../src/data/tables/templateFile'
import { MoneyAnswer } from '../../src/net/player/playerMessages'
import { TestRealm } from '../testing/TestRealm'

let host: TestRealm
beforeEach(async () => {
  const templates = new TemplateRegistry()
  fill(templates.payTemplateList, [{ id: 1, payType: 1, price: 6, count: 60, firstBonus: 40 }])
  host = await TestRealm.open({ templates })
})

test('a payment gives the ingots, and the first one also a bonus', async () => {
  const visitor = await host.connect()
  const { roleId, player } = await visitor.enter('one', '云中鹤')
  const pay = (price: number) => host.ask(`/game/api/pay_order.php?roleId=${roleId}&price=${price}&count=60`)
  expect(await pay(5)).toBe(404)
  await pay(6)
  expect((await visitor.next(MoneyAnswer)).yb).toBe(player.money.yb + 100)
  await pay(6)
  expect((await visitor.next(MoneyAnswer)).yb).toBe(player.money.yb + 160)
  expect(await host.ask(`/game/api/pay_order.php?roleId=${roleId}&price=6&count=60&order=${'1'.repeat(101)}`)).toBe(404)
})

const address = (path: string) => `http://127.0.0.1:${host.port}/api/${path}`
function upload(name: string, size = 10, type = 'audio/webm', fields = 1) {
  const form = new FormData()
  for (let i = 0; i < fields; i++) form.append('account', 'one')
  form.append('file', new Blob([new Uint8Array(size)], { type }), name)
  return fetch(address('upload3gp.php'), { method: 'POST', body: form }).then(
    ({ ok }) => ok,
    () => false,
  )
}
const download = (name: string) => fetch(address(`download3gp.php?3gp_name=${name}`))

test('players can hear the voice messages of others', async () => {
  expect(await upload('7_1000')).toBe(true)
  const answer = await download('7_1000')
  expect(answer.headers.get('content-type')).toBe('audio/webm')
  expect((await answer.arrayBuffer()).byteLength).toBe(10)
  expect((await download('7_1001')).status).toBe(404)
})

test('a voice message cannot be replaced, but can be uploaded again', async () => {
  expect([await upload('7_1000'), await upload('7_1000', 11), await upload('7_1000')]).toEqual([true, false, true])
  expect((await (await download('7_1000')).arrayBuffer()).byteLength).toBe(10)
})

test.each([
  ['too long', '7_1000', 2_000_000, 'audio/webm'],
  ['a web page', '7_1000', 10, 'text/html'],
  ['a web page to browsers', '7_1000', 10, 'audio/webm,text/html'],
  ['badly named', '../7_1000', 10, 'audio/webm'],
  ['named too long', `7_${'1'.repeat(17)}`, 10, 'audio/webm'],
  ['hidden in a long form', '7_1000', 10, 'audio/webm', 1000],
])('rejects a voice message that is %s', async (_, name, size, type, fields?) => {
  expect(await upload(name, size, type, fields)).toBe(false)
  expect((await download(name)).status).toBe(404)
})

test('keeps the latest hundred voice messages', async () => {
  for (let i = 0; i <= 100; i++) await upload(`7_${i}`)
  expect([await download('7_0'), await download('7_1'), await download('7_100')].map(({ ok }) => ok)).toEqual([
    false,
    true,
    true,
  ])
  // Names stay reserved, because otherwise somebody could push out a message and replace it.
  expect([await upload('7_0', 11), await upload('7_0')]).toEqual([false, true])
})

test('ends the oldest of too many unfinished uploads, and accepts others', async () => {
  const headers = { 'content-type': 'multipart/form-data; boundary=x' }
  const uploads = Array.from({ length: 51 }, () => request(address('upload3gp.php'), { method: 'POST', headers }))
  onTestFinished(() => {
    for (const upload of uploads) upload.destroy()
  })
  await Promise.race(uploads.map((upload) => new Promise((done) => upload.on('error', done).flushHeaders())))
  expect(await upload('7_1000')).toBe(true)
})
