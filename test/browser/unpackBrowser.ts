import { existsSync, mkdirSync, renameSync, rmSync } from 'node:fs'
import { resolve } from 'node:path'
import chromium from '@sparticuz/chromium'
import { alone } from '../../content/alone'

/** Inside `node_modules`, so that a new version of the package is unpacked again. */
const FOLDER = resolve('node_modules/.cache/browser')

/**
 * Resolves to the path of the browser. Several tests may call this at once, and an interrupted one leaves no incomplete
 * folder.
 */
export const unpackBrowser = () =>
  alone('dist/browser.lock', async () => {
    if (!existsSync(FOLDER)) {
      const unfinished = `${FOLDER}.unfinished`
      rmSync(unfinished, { recursive: true, force: true })
      mkdirSync(unfinished, { recursive: true })
      await unpackInto(unfinished)
      renameSync(unfinished, FOLDER)
    }
    return `${FOLDER}/chromium`
  })

/** The package can only unpack into the folder for temporary files. */
async function unpackInto(folder: string) {
  const { TMPDIR } = process.env
  process.env.TMPDIR = folder
  try {
    await chromium.executablePath()
  } finally {
    if (TMPDIR === undefined) delete process.env.TMPDIR
    else process.env.TMPDIR = TMPDIR
  }
}
