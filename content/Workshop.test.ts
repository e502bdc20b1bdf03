import { existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { Workshop } from './Workshop'

let folder: string
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'workshop-'))
  mkdirSync(`${folder}/sources`)
})
afterEach(() => rmSync(folder, { recursive: true }))

/** Makes a file for each source, with its text in capitals. A source that says "broken" is a fault. */
async function run(sources: Record<string, string>) {
  rmSync(`${folder}/sources`, { recursive: true })
  mkdirSync(`${folder}/sources`)
  for (const [name, text] of Object.entries(sources)) writeFileSync(`${folder}/sources/${name}`, text)
  const workshop = new Workshop(`${folder}/finished`)
  let worked = false
  await workshop.department('capitals', [[`${folder}/sources`]], async () => {
    worked = true
    for (const [name, text] of Object.entries(sources)) {
      if (text === 'broken') workshop.faults.push(name)
      else await workshop.product(name, [text], async () => ({ [`out/${name}`]: text.toUpperCase() }))
    }
  })
  workshop.finish()
  return { worked, made: workshop.made }
}

test('makes only changed files again, and deletes those that are no longer made', async () => {
  expect(await run({ a: 'one', b: 'two' })).toEqual({ worked: true, made: 2 })
  expect(await run({ a: 'one', b: 'two' })).toEqual({ worked: false, made: 0 })
  expect(await run({ a: 'one', b: 'three' })).toEqual({ worked: true, made: 1 })
  expect(await run({ b: 'three' })).toEqual({ worked: true, made: 0 })
  expect(existsSync(`${folder}/finished/out/a`)).toBe(false)
  expect(readFileSync(`${folder}/finished/out/b`, 'utf8')).toBe('THREE')
  const list = JSON.parse(readFileSync(`${folder}/finished/files.json`, 'utf8'))
  expect(list).toEqual({ 'out/b': [5, expect.any(String)] })
})

test('makes a file again that a failed build has left behind', async () => {
  await run({ a: 'one' })
  const failed = new Workshop(`${folder}/finished`)
  await failed.department('capitals', [], () => failed.product('a', ['two'], async () => ({ 'out/a': 'TWO' })))
  expect(await run({ a: 'one' })).toEqual({ worked: true, made: 1 })
  expect(readFileSync(`${folder}/finished/out/a`, 'utf8')).toBe('ONE')
})

test('reports a fault with every build until it is fixed', async () => {
  await run({ a: 'one', b: 'broken' })
  expect(await run({ a: 'one', b: 'broken' })).toEqual({ worked: true, made: 0 })
})

test('a department works again only when its input from other departments has changed', async () => {
  const worked: string[] = []
  for (const [source, found] of ['a 1', 'a 2', 'b 2'].map((text) => text.split(' '))) {
    writeFileSync(`${folder}/sources/a`, source ?? '')
    const workshop = new Workshop(`${folder}/finished`)
    const findings = await workshop.department('first', [[`${folder}/sources`]], async () => {
      worked.push(`first ${source}`)
      return ['found', 'x']
    })
    await workshop.department('second', [], async () => void worked.push(`second ${found}`), [...findings, found ?? ''])
    workshop.finish()
  }
  expect(worked).toEqual(['first a', 'second 1', 'second 2', 'first b'])
})
