import fs, { existsSync, mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { syncBuiltinESMExports } from 'node:module'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { IncrementalBuild, writeWhole } from './IncrementalBuild'

let folder: string
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'build-'))
  mkdirSync(`${folder}/sources`)
})
afterEach(() => rmSync(folder, { recursive: true }))

/** Makes a file for each source, with its text in capitals. A source that says "broken" is a fault. */
async function run(sources: Record<string, string>) {
  rmSync(`${folder}/sources`, { recursive: true })
  mkdirSync(`${folder}/sources`)
  for (const [name, text] of Object.entries(sources)) writeFileSync(`${folder}/sources/${name}`, text)
  const build = new IncrementalBuild(`${folder}/finished`)
  let worked = false
  await build.step('capitals', [[`${folder}/sources`]], async () => {
    worked = true
    for (const [name, text] of Object.entries(sources)) {
      if (text === 'broken') build.faults.push(name)
      else await build.product(name, [text], async () => ({ [`out/${name}`]: text.toUpperCase() }))
    }
  })
  build.finish()
  return { worked, made: build.fileCount }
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
  const failed = new IncrementalBuild(`${folder}/finished`)
  await failed.step('capitals', [], () => failed.product('a', ['two'], async () => ({ 'out/a': 'TWO' })))
  expect(await run({ a: 'one' })).toEqual({ worked: true, made: 1 })
  expect(readFileSync(`${folder}/finished/out/a`, 'utf8')).toBe('ONE')
})

test('works again after the disk was full at the end of a build', async () => {
  const { writeFileSync } = fs
  const write = vi.spyOn(fs, 'writeFileSync').mockImplementation((file, ...content) => {
    writeFileSync(file, ...content)
    if (!String(file).startsWith(`${folder}/finished.json`)) return
    writeFileSync(file, '{"capi')
    throw new Error('The disk is full')
  })
  const restore = () => {
    write.mockRestore()
    syncBuiltinESMExports()
  }
  onTestFinished(restore)
  syncBuiltinESMExports()
  await expect(run({ a: 'one' })).rejects.toThrow('The disk is full')
  restore()
  expect(await run({ a: 'one' })).toEqual({ worked: true, made: 1 })
})

test('reports a fault with every build until it is fixed', async () => {
  await run({ a: 'one', b: 'broken' })
  expect(await run({ a: 'one', b: 'broken' })).toEqual({ worked: true, made: 0 })
})

test('a step runs again only when its input from other steps has changed', async () => {
  const worked: string[] = []
  for (const [source, found] of ['a 1', 'a 2', 'b 2'].map((text) => text.split(' '))) {
    writeFileSync(`${folder}/sources/a`, source ?? '')
    const build = new IncrementalBuild(`${folder}/finished`)
    const findings = await build.step('first', [[`${folder}/sources`]], async () => {
      worked.push(`first ${source}`)
      return ['found', 'x']
    })
    await build.step('second', [], async () => void worked.push(`second ${found}`), [...findings, found ?? ''])
    build.finish()
  }
  expect(worked).toEqual(['first a', 'second 1', 'second 2', 'first b'])
})

test('leaves no draft of a file that cannot be written', () => {
  // A folder has the same name.
  expect(() => writeWhole(`${folder}/sources`, 'text')).toThrow()
  expect(readdirSync(folder)).toEqual(['sources'])
})

test('replaces a file as soon as Windows allows it', () => {
  const rename = vi.spyOn(fs, 'renameSync').mockImplementationOnce(() => {
    throw Object.assign(new Error('A virus scanner is reading it'), { code: 'EPERM' })
  })
  syncBuiltinESMExports()
  onTestFinished(() => {
    rename.mockRestore()
    syncBuiltinESMExports()
  })
  writeWhole(`${folder}/file`, 'text')
  expect(readdirSync(folder)).toEqual(['file', 'sources'])
})
