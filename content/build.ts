import { readFileSync } from 'node:fs'
import { availableParallelism } from 'node:os'
import { resolve } from 'node:path'
import { fileURLToPath } from 'node:url'
import { errorText } from '../src/core/log'
import { alone } from './alone'
import { Backlog, undrawnFiles } from './Backlog'
import { findCharacters, makeFonts } from './fonts'
import { makeLayouts } from './layouts'
import { Workshop } from './Workshop'

/** Updates the files that the client loads. Resolves to whether there were no errors. */
export const buildContent = () => alone('dist/content.lock', build)

async function build(): Promise<boolean> {
  const start = performance.now()
  const workshop = new Workshop('dist/content', () => console.log('Making content …'))
  await workshop.department('settings', [['content', 'config.json']], async () => {
    const settings = readFileSync('content/config.json')
    await workshop.product('settings', [settings], async () => ({ 'config.json': settings }))
  })
  /** The code that encodes values in files. */
  const encoding = ['src/core', 'record.ts', 'kinds.ts', 'ByteArray.ts', 'DescriptionTable.ts', 'splitText.ts'] as const
  /** Files called `…Nodes.ts` are parts that several layouts share. */
  const layouts = ['src', '.layout.ts', 'Nodes.ts', 'boardSquares.ts'] as const
  const frames = await workshop.department(
    'layouts',
    [layouts, ['src/ui/layout'], ['content', 'layouts.ts'], encoding],
    () => makeLayouts(workshop),
  )
  const rowPictures = await workshop.department(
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
      await makeTables(workshop)
      await makeGrids(workshop)
      const { pieces } = await import('./pieces')
      for (const { files, stamp } of pieces()) workshop.promise(stamp, files)
      return rowPicturesStamp()
    },
  )
  const pages = ['index.html', 'credits.html'].map((file) => readFileSync(file, 'utf8'))
  const characters = await workshop.department(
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
  await workshop.department(
    'pictures and fonts',
    [
      names,
      ['content/art'],
      ['content/pictures'],
      ['content', 'pictures.ts', 'printing.ts', 'fonts.ts', 'cutFont.mjs'],
    ],
    async () => {
      const { makePictures } = await import('./pictures')
      await Promise.all([makeFonts(workshop, characters), makePictures(workshop, frames)])
    },
    found,
  )
  workshop.finish()
  const seconds = ((performance.now() - start) / 1000).toFixed(1)
  console.log(workshop.made ? `Content: ${workshop.made} files made in ${seconds} s` : 'Content is up to date')
  for (const fault of workshop.faults) console.error(`Content: ${fault}`)
  return !workshop.faults.length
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
