import { existsSync, readFileSync } from 'node:fs'
import { SourceMap } from 'node:module'
import { buildClient } from '../../tools/serveGame'

export const TESTED_CLIENT = 'dist/tested'

/** The modules of this folder that a page loads beside the game. They share its classes and state. */
export interface PageModules {
  droppedPictures: typeof import('./droppedPictures')
  inPage: typeof import('./inPage')
  randomScene: typeof import('./randomScene')
  touchedScreen: typeof import('./touchedScreen')
  windowTour: typeof import('./windowTour')
}
const pageModules: (keyof PageModules)[] = ['droppedPictures', 'inPage', 'randomScene', 'touchedScreen', 'windowTour']

/** Builds the client as players get it, with the gallery and the modules above. */
export async function buildTestedClient() {
  await buildClient(TESTED_CLIENT, {
    sourcemap: 'hidden',
    rolldownOptions: {
      input: ['index.html', 'credits.html', 'gallery.html', ...pageModules.map((name) => `test/browser/${name}.ts`)],
      preserveEntrySignatures: 'strict',
      output: { entryFileNames: 'assets/[name].js', chunkFileNames: 'assets/[name].js' },
    },
  })
}

const maps = new Map<string, SourceMap | undefined>()

function mapOf(file: string) {
  const path = `${TESTED_CLIENT}/assets/${file}.map`
  if (!maps.has(file))
    maps.set(file, existsSync(path) ? new SourceMap(JSON.parse(readFileSync(path, 'utf8'))) : undefined)
  return maps.get(file)
}

/** Replaces positions in the built client by positions in the sources. */
export const inSources = (trouble: string) =>
  trouble.replace(/http:\S+?\/assets\/([^/\s]+\.js):(\d+):(\d+)/g, (place, file, line, column) => {
    const origin = mapOf(file)?.findOrigin(Number(line), Number(column))
    return origin && 'fileName' in origin ? `${origin.fileName}:${origin.lineNumber}:${origin.columnNumber}` : place
  })
