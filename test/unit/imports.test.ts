import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs'
import { dirname, join, normalize, relative } from 'node:path/posix'
import { expect, it } from 'vitest'

/** The folders of `src`, from the bottom up. Each may import values only from those before it. */
const rooms = ['platform', 'core', 'data', 'net', 'ui', 'start', 'scene', 'hud', 'modules', 'app', 'gallery', 'main.ts']
const levels = new Map(rooms.map((room, level) => [room, level]))
/** On the same level, because neither may import the other. */
levels.set('ui', levels.get('net') ?? 0)

const files = (folder: string): string[] =>
  readdirSync(folder).flatMap((name) => {
    const path = join(folder, name)
    return statSync(path).isDirectory() ? files(path) : [path]
  })
const roomOf = (path: string) => relative('src', path).split('/')[0] ?? ''
const isShipped = (path: string) => /\.ts$/.test(path) && !/\.(test|gallery)\.ts$|\/testing\//.test(path)

/** Types may be imported from anywhere, because they are gone when the client runs. */
const valueImport = /^(?:import|export)\s+(?!type\b)(?:[^'"]*?\sfrom\s+)?['"](\.[^'"]+)['"]/gm

const shipped = files('src').filter(isShipped)
/** Returns the imports of a file, as paths. */
const importsOf = (path: string) =>
  [...readFileSync(path, 'utf8').matchAll(valueImport)].map(([, target = '']) => ({
    path,
    target: normalize(join(dirname(path), target)),
  }))
const imports = shipped.flatMap(importsOf)
/** Returns these files and everything that is loaded with them. */
function withImports(paths: string[]) {
  const used = new Set(paths)
  // The set grows during the loop.
  for (const path of used) {
    for (const { target } of importsOf(path)) if (existsSync(`${target}.ts`)) used.add(`${target}.ts`)
  }
  return [...used]
}
const tell = ({ path, target }: (typeof imports)[number]) => `${path} uses ${target}`

it('each folder imports values only from lower ones', () => {
  const level = (path: string) => levels.get(roomOf(path)) ?? Number.POSITIVE_INFINITY
  const upwards = imports.filter(({ path, target }) => level(target) >= level(path) && roomOf(target) !== roomOf(path))
  expect(upwards.map(tell)).toEqual([])
})

it('all code is loaded before a role enters, so no window waits for the network or misses a replaced file', () => {
  const known = ['./registerGame', 'pixi.js/filters', './effects/TestController']
  const late = shipped.flatMap((path) =>
    [...readFileSync(path, 'utf8').matchAll(/\bimport\(['"`](.+?)['"`]\)/g)].map(([, target = '']) => target),
  )
  expect(late.sort()).toEqual(known.sort())
})

it('the login view is loaded without the map and the windows', () => {
  const early = withImports(['src/main.ts'])
  expect(early).toContain('src/start/StartLoginView.ts')
  expect(early.filter((path) => ['scene', 'hud', 'modules'].includes(roomOf(path)))).toEqual([])
})

/** Folders of `src/modules` that the others may use. */
const shared = ['growth']

it('features do not import each other', () => {
  const featureOf = (path: string) => /^src\/modules\/([^/]+)\//.exec(path)?.[1]
  const strangers = imports.filter(({ path, target }) => {
    const own = featureOf(path)
    const other = featureOf(target)
    return own && other && own !== other && !shared.includes(other)
  })
  expect(strangers.map(tell)).toEqual([])
})

it('the gallery runs in browsers, so it uses nothing that needs Node.js', () => {
  const used = withImports(files('src').filter((path) => path.endsWith('.gallery.ts')))
  expect(used.filter((path) => /from 'node:/.test(readFileSync(path, 'utf8')))).toEqual([])
})

it('no files import each other in a circle', () => {
  let left = ['src', 'content', 'realm'].flatMap(files).filter(isShipped).flatMap(importsOf)
  // Drop files that import none of the remaining ones, or are imported by none: they are in no circle.
  for (let before = 0; before !== left.length; ) {
    before = left.length
    const users = new Set(left.map(({ path }) => path.replace(/\.ts$/, '')))
    const used = new Set(left.map(({ target }) => target))
    left = left.filter(({ path, target }) => users.has(target) && used.has(path.replace(/\.ts$/, '')))
  }
  expect(left.map(tell)).toEqual([])
})
