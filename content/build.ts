import { readFileSync } from 'node:fs'
import { availableParallelism } from 'node:os'
import { resolve } from 'node:path'
import { fileURLToPath } from 'node:url'
import { errorText } from '../src/core/log'
import { TIME_ZONE } from '../src/core/utils/timeZone'
import { alone } from './alone'
import { Backlog, undrawnFiles } from './Backlog'
import { findCharacters, makeFonts } from './fonts'
import { IncrementalBuild } from './IncrementalBuild'
import { makeLayouts } from './layouts'

/** Updates the files that the client loads. Resolves to whether there were no errors. */
export const buildContent = () => alone('dist/content.lock', build)

async function build(): Promise<boolean> {
  const start = performance.now()
  const build = new IncrementalBuild('dist/content', () => console.log('Making content …'))
  await build.step('settings', [['content', 'config.json']], async () => {
    const settings = readFileSync('content/config.json')
    await build.product('settings', [settings], async () => ({ 'config.json': settings }))
  })
  /** The code that encodes values in files. */
  const encoding = ['src/core', 'record.ts', 'kinds.ts', 'ByteArray.ts', 'DescriptionTable.ts', 'splitText.ts'] as const
  /** Files called `…Nodes.ts` are parts that several layouts share. */
  const layouts = ['src', '.layout.ts', 'Nodes.ts', 'boardSquares.ts'] as const
  const frames = await build.step('layouts', [layouts, ['src/ui/layout'], ['content', 'layouts.ts'], encoding], () =>
    makeLayouts(build),
  )
  const rowPictures = await build.step(
    'tables',
    [
      ['content/tables'],
      ['content/texts'],
      ['content/art'],
      ['content/pictures'],
      ['content/sounds'],
      ['src/data'],
      ['content', 'grids.ts', 'pictures.ts', 'pieces.ts', 'printing.ts', 'sounds.ts', 'tiles.ts'],
      encoding,
    ],
    async () => {
      const { makeTables } = await import('./tables/buildTables')
      const { makeGrids } = await import('./grids')
      const { addTexts } = await import('./texts/addTexts')
      const { rowPicturesStamp } = await import('./art/interface/fromTables')
      addTexts()
      await makeTables(build)
      await makeGrids(build)
      const { pieces } = await import('./pieces')
      for (const { files, stamp } of pieces()) build.defer(stamp, files)
      return rowPicturesStamp()
    },
    // Holidays begin at midnight.
    [`${TIME_ZONE}`],
  )
  const pages = ['index.html', 'credits.html'].map((file) => readFileSync(file, 'utf8'))
  const characters = await build.step(
    'characters',
    [
      ['src', '.ts'],
      ['content', '.ts', '.txt'],
      ['realm', '.ts'],
    ],
    async () => findCharacters(pages),
    pages,
  )
  const names = ['src/data/types', 'CareerSexType.ts', 'NameType.ts'] as const
  // Pictures and fonts depend on these results, not on all sources: moving a label or raising a price changes no
  // picture, and most new texts change no font.
  const found = [...frames, rowPictures, ...Object.values(characters)]
  await build.step(
    'pictures and fonts',
    [
      names,
      ['content/art'],
      ['content/pictures'],
      ['content', 'pictures.ts', 'printing.ts', 'fonts.ts', 'cutFont.mjs'],
    ],
    async () => {
      const { makePictures } = await import('./pictures')
      await Promise.all([makeFonts(build, characters), makePictures(build, frames)])
    },
    found,
  )
  build.finish()
  const seconds = ((performance.now() - start) / 1000).toFixed(1)
  console.log(build.fileCount ? `Content: ${build.fileCount} files made in ${seconds} s` : 'Content is up to date')
  for (const fault of build.faults) console.error(`Content: ${fault}`)
  return !build.faults.length
}

/** Also draws everything that is otherwise only drawn on request. */
export async function buildWholeContent() {
  const isFine = await buildContent()
  await alone('dist/drawing.lock', async () => {
    if (!undrawnFiles().length) return
    const start = performance.now()
    const { pieces } = await import('./pieces')
    await new Backlog(pieces()).drawAll(availableParallelism())
    console.log(`Content: the rest was drawn in ${((performance.now() - start) / 1000).toFixed(1)} s`)
  })
  return isFine
}

/** Called before the unit tests, which need only few pictures. */
export async function setup() {
  try {
    await buildContent()
  } catch (error) {
    // The test runner cannot show this error, because it fails to find its source in cached modules.
    console.error(`Content: ${errorText(error)}`)
    process.exit(1)
  }
}

if (process.argv[1] && resolve(process.argv[1]) === fileURLToPath(import.meta.url)) {
  process.exitCode = (await buildContent()) ? 0 : 1
}
