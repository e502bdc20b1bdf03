import type { Files } from '../Files'

/**
 * Reloads the page if the host has a newer client than `script`, the address of the running one. Browsers may keep an
 * old page for days, and its client could not read the new files.
 */
export async function renewPage(files: Files, script: string) {
  const [path = ''] = /assets\/[^/]+$/.exec(script) ?? []
  // The practice server lists no scripts, because it always sends the newest.
  if (files.exists(path) || !files.exists('assets')) return
  const [visit] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[]
  // After a reload, the page is the newest that the host has.
  if (!visit || visit.type === 'reload') return console.warn('index.html and files.json are from different builds')
  location.reload()
  await new Promise(() => {})
}
