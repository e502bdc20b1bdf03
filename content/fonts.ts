import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { Worker } from 'node:worker_threads'
import { languageTexts } from '../src/data/language/languageTexts'
import { filesIn, type IncrementalBuild } from './IncrementalBuild'

const CUTTER = new URL('./cutFont.mjs', import.meta.url)
const WHOLE_FONT = createRequire(import.meta.url).resolve(
  '@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-400-normal.woff2',
)

/** Folders with texts that players read before they log in, such as the names of the servers. */
const startFolders = [
  ...['core', 'platform', 'start', 'ui/dialogs', 'ui/overlays', 'ui/panels'].map((room) => `src/${room}`),
  'realm/login',
]
/** Files in them that only testers see, or players who are in the game. */
const laterFiles = /\.(test|gallery)\.ts$|\/(effects|testing)\/|\/dialogs\/(?!Alert)|growUp/
const startKeys = /^(start|alert|common)\./
const folders = ['src', 'content', 'realm']

const textsIn = (folders: readonly string[], others: RegExp) =>
  folders
    .flatMap((folder) => filesIn(folder, '.ts', '.txt'))
    .filter((file) => !others.test(file))
    .map((file) => readFileSync(file, 'utf8'))
/** Returns all different Chinese characters in the texts. */
const charactersOf = (texts: readonly string[]) =>
  [...new Set(texts.join('').match(/[\u3000-\u9fff]/g))].sort().join('')

/** Returns the characters of the texts before the login, and those of the whole game. */
export function findCharacters(pages: readonly string[]) {
  const startTexts = Object.entries(languageTexts).map(([key, text]) => (startKeys.test(key) ? text : ''))
  return {
    start: charactersOf([...pages, ...startTexts, ...textsIn(startFolders, laterFiles)]),
    game: charactersOf([...pages, ...textsIn(folders, /\.test\.ts$/)]),
  }
}

/**
 * Splits the large font of all texts: the client starts with a small part, and loads the rest later (`GrowingFont`).
 */
export async function makeFonts(build: IncrementalBuild, characters: ReturnType<typeof findCharacters>) {
  const parts = [WHOLE_FONT, CUTTER].map((file) => readFileSync(file))
  const cut = ([part, text]: [part: string, text: string]) =>
    build.product(`fonts/${part}`, [...parts, text], async () => ({
      [`res/fonts/${part}.woff2`]: await cutFont(text),
      [`res/fonts/${part}.txt`]: text,
    }))
  await Promise.all(Object.entries(characters).map(cut))
}

/** In a worker, because it takes a second of one core. */
function cutFont(characters: string) {
  return new Promise<Uint8Array>((done, fail) => {
    const workerData = { file: WHOLE_FONT, characters }
    const worker = new Worker(CUTTER, { workerData, execArgv: [] })
    worker.once('message', done).once('error', fail)
  })
}
