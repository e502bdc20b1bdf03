import { existsSync, mkdirSync, renameSync, rmSync } from 'node:fs'
import { resolve } from 'node:path'
import chromium from '@sparticuz/chromium'
import { alone } from '../../content/alone'

/** Goes with the packages, so a new version is unpacked anew. */
const FOLDER = resolve('node_modules/.cache/browser')

/** The browser's program. Several tests may ask at once, and one that breaks off leaves no half of it behind. */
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

/** The package knows no other place than the one for temporary files. */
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
