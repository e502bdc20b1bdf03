import { resolve } from 'node:path'
import { fileURLToPath } from 'node:url'
import { makeLayouts } from './layouts'
import { Workshop } from './Workshop'

/** Brings the files that the client loads up to date, and says whether all is well. */
export async function buildContent(): Promise<boolean> {
  const start = performance.now()
  const workshop = new Workshop('dist/content')
  await workshop.department('layouts', [['src', '.layout.ts'], ['src/ui/layout']], () => makeLayouts(workshop))
  workshop.finish()
  const seconds = ((performance.now() - start) / 1000).toFixed(1)
  console.log(workshop.made ? `Content: ${workshop.made} files made in ${seconds} s` : 'Content is up to date')
  for (const fault of workshop.faults) console.error(`Content: ${fault}`)
  return !workshop.faults.length
}
/** Called before unit tests. */
export async function setup() {
  await buildContent()
}

if (process.argv[1] && resolve(process.argv[1]) === fileURLToPath(import.meta.url)) {
  process.exitCode = (await buildContent()) ? 0 : 1
}
