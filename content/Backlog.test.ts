import { mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { Backlog, completeList, undrawnFiles } from './Backlog'
import { IncrementalBuild, type Maker } from './IncrementalBuild'

let folder: string
let drawn: string[]
beforeEach(() => {
  folder = join(mkdtempSync(join(tmpdir(), 'backlog-')), 'content')
  drawn = []
})
afterEach(() => rmSync(join(folder, '..'), { recursive: true }))

/**
 * Defers a file for each name. Its text is what the file would show, and `sources` stands for the stamp of all
 * sources.
 */
async function build(sources: string, texts: Record<string, string>) {
  const pieces = Object.entries(texts).map(([name, text]) => ({
    files: [name],
    stamp: sources,
    draw: (maker: Maker) =>
      maker.product(name, [text], async () => {
        if (text === 'broken') throw new Error('No paint')
        drawn.push(name)
        return { [name]: text }
      }),
  }))
  const build = new IncrementalBuild(folder)
  await build.step(
    'all',
    [],
    async () => {
      for (const { files, stamp } of pieces) build.defer(stamp, files)
    },
    [sources, ...Object.values(texts)],
  )
  build.finish()
  return new Backlog(pieces, folder)
}

test('a deferred file is drawn once, and again only when it would look different', async () => {
  const first = await build('1', { a: 'one', b: 'two' })
  expect(undrawnFiles(folder)).toEqual(['a', 'b'])
  await Promise.all([first.need('b'), first.need('b')])
  expect([drawn, undrawnFiles(folder), readFileSync(`${folder}/b`, 'utf8')]).toEqual([['b'], ['a'], 'two'])
  await first.drawAll(2)
  expect([drawn, undrawnFiles(folder)]).toEqual([['b', 'a'], []])
  expect(completeList(folder)).toMatchObject({ a: [3, expect.any(String)] })

  const second = await build('2', { a: 'one', b: 'three' })
  expect(undrawnFiles(folder)).toEqual(['a', 'b'])
  await second.drawAll(1)
  expect([drawn, undrawnFiles(folder), readFileSync(`${folder}/b`, 'utf8')]).toEqual([['b', 'a', 'b'], [], 'three'])
})

test('a deleted file is drawn again', async () => {
  const backlog = await build('1', { a: 'one' })
  await backlog.need('a')
  rmSync(`${folder}/a`)
  expect(undrawnFiles(folder)).toEqual(['a'])
  await backlog.need('a')
  expect(drawn).toEqual(['a', 'a'])
})

test('a file that cannot be drawn does not stop the others', async () => {
  const backlog = await build('1', { a: 'broken', b: 'two' })
  await expect(backlog.drawAll(1)).rejects.toThrow('a: No paint')
  expect(undrawnFiles(folder)).toEqual(['a'])
})
