import { existsSync, mkdirSync, renameSync, rmSync, writeFileSync } from 'node:fs'
import { resolve } from 'node:path'
import chromium from '@sparticuz/chromium'
import { alone } from '../../content/alone'

/** Inside `node_modules`, so that a new version of the package is unpacked again. */
const FOLDER = resolve('node_modules/.cache/chromium')

/**
 * Resolves to the folder of the browser. Several tests may call this at once, and an interrupted one leaves no
 * incomplete folder.
 */
export const unpackBrowser = () =>
  alone('dist/browser.lock', async () => {
    if (!existsSync(FOLDER)) {
      const unfinished = `${FOLDER}.unfinished`
      rmSync(unfinished, { recursive: true, force: true })
      mkdirSync(unfinished, { recursive: true })
      await unpackInto(unfinished)
      // The package's own file expects the fonts in another folder.
      writeFileSync(`${unfinished}/fonts/fonts.conf`, '<fontconfig><dir prefix="relative">fonts</dir></fontconfig>')
      renameSync(unfinished, FOLDER)
    }
    return FOLDER
  })

/**
 * The package can only unpack into the folder for temporary files. It leaves out the libraries that small systems lack,
 * unless it runs on AWS.
 */
async function unpackInto(folder: string) {
  const { TMPDIR, AWS_EXECUTION_ENV } = process.env
  Object.assign(process.env, { TMPDIR: folder, AWS_EXECUTION_ENV: 'nodejs24.x' })
  try {
    await chromium.executablePath()
  } finally {
    for (const [name, value] of Object.entries({ TMPDIR, AWS_EXECUTION_ENV })) {
      if (value === undefined) delete process.env[name]
      else process.env[name] = value
    }
  }
}
