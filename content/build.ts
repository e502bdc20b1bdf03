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

/** Brings the files that the client loads up to date, and says whether all is well. */
export const buildContent = () => alone('dist/content.lock', build)

async function build(): Promise<boolean> {
  const start = performance.now()
  const workshop = new Workshop('dist/content', () => console.log('Making content …'))
  await workshop.department('settings', [['content', 'config.json']], async () => {
    const settings = readFileSync('content/config.json')
    await workshop.product('settings', [settings], async () => ({ 'config.json': settings }))
  })
  /** How values lie in files. */
  const encoding = ['src/core', 'record.ts', 'kinds.ts', 'ByteArray.ts', 'DescriptionTable.ts', 'splitText.ts'] as const
  /** `…Nodes.ts` are the parts that several layouts share. */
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
  // Neither a label that moves nor a price that rises changes a picture, nor do most new texts change a font.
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

/** With all that is otherwise drawn only when somebody needs it. */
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

/** Called before unit tests, which look at few pictures. */
export async function setup() {
  try {
    await buildContent()
  } catch (error) {
    // The test runner cannot show it: looking for its place in cached modules fails.
    console.error(`Content: ${errorText(error)}`)
    process.exit(1)
  }
}

if (process.argv[1] && resolve(process.argv[1]) === fileURLToPath(import.meta.url)) {
  process.exitCode = (await buildContent()) ? 0 : 1
}
