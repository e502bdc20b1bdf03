import { spawn } from 'node:child_process'
import { readFileSync } from 'node:fs'
import { defineConfig, type Plugin } from 'vite'
import type { FileList } from './src/platform/browser/BrowserFiles'
import { versionedName } from './src/platform/browser/versionedName.ts'

/** Sources of the content. `content/build.ts` finds out itself whether anything has to be built. */
const BELONGS_TO_CONTENT = /^[\\/](content|src[\\/](core|data))[\\/]|(\.layout|Nodes)\.ts$/

const readList = (): FileList => JSON.parse(readFileSync('dist/content/files.json', 'utf8'))
const versionOfTables = () => readList()['res/data/nxvd.txt']?.[1]

/** Rebuilds the content after changes while the game is served, then reloads the pages. */
const freshContent: Plugin = {
  name: 'fresh-content',
  configureServer({ watcher, ws, config }) {
    let building = false
    let stale = false
    let tables = versionOfTables()
    const build = () => {
      stale = building
      if (building) return
      building = true
      // A new process, because this one has already loaded the old modules.
      const options = { cwd: config.root, stdio: 'inherit' } as const
      spawn(process.execPath, ['--import', 'tsx', 'content/build.ts'], options).on('exit', (code) => {
        building = false
        if (stale) return build()
        if (code !== 0) return
        ws.send({ type: 'full-reload' })
        if (tables === versionOfTables()) return
        tables = versionOfTables()
        console.log('The practice server still has the old tables. Restart it to use the new ones.')
      })
    }
    watcher.on('all', (_, file) => {
      if (BELONGS_TO_CONTENT.test(file.slice(config.root.length))) build()
    })
  },
}

/** Pages load content under the same names as the client, so that nothing is loaded twice. */
function nameVersions(page: string) {
  const list = readList()
  return page.replace(/\bres\/[^"'?) ]+/g, (path) => versionedName(path, list[path]?.[1] ?? ''))
}
const versions: Plugin = {
  name: 'versions',
  transformIndexHtml: (page, { server }) => (server ? nameVersions(page) : page),
  generateBundle: {
    // The build only accepts files that it finds in the content, so the names are changed at the end.
    order: 'post',
    handler(_, bundle) {
      for (const file of Object.values(bundle))
        if (file.type === 'asset' && file.fileName.endsWith('.html')) file.source = nameVersions(String(file.source))
    },
  },
}

export default defineConfig({
  // Served and copied without changes.
  publicDir: 'dist/content',
  // The built client runs in any folder of a server.
  base: './',
  build: {
    outDir: 'dist/client',
    chunkSizeWarningLimit: 4096,
    rolldownOptions: { input: ['index.html', 'credits.html'] },
  },
  // Lists everything that the client imports from packages, so that servers running side by side can share one cache.
  optimizeDeps: {
    noDiscovery: true,
    include: ['pixi.js', 'fflate', ...['hmac', 'legacy', 'sha2', 'utils'].map((name) => `@noble/hashes/${name}.js`)],
  },
  plugins: [freshContent, versions],
})
