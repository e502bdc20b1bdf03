import { readdirSync, readFileSync, statSync } from 'node:fs'
import { dirname, join, normalize, relative } from 'node:path'
import { expect, it } from 'vitest'

/** From the ground up; a room may use the values of those before it. The last three stand on all of them. */
const rooms = ['platform', 'core', 'data', 'net', 'ui', 'scene', 'hud', 'modules', 'start', 'app', 'gallery', 'main.ts']
const levels = new Map(rooms.map((room, level) => [room, level]))
/** Beside each other: neither knows the other. */
levels.set('ui', levels.get('net') ?? 0)

const files = (folder: string): string[] =>
  readdirSync(folder).flatMap((name) => {
    const path = join(folder, name)
    return statSync(path).isDirectory() ? files(path) : [path]
  })
const roomOf = (path: string) => relative('src', path).split('/')[0] ?? ''
const isShipped = (path: string) => /\.ts$/.test(path) && !/\.(test|gallery)\.ts$|\/testing\//.test(path)

/** Types may come from anywhere: they are gone when the client runs. */
const valueImport = /^(?:import|export)\s+(?!type\b)(?:[^'"]*?\sfrom\s+)?['"](\.[^'"]+)['"]/gm

it('values are imported downwards only', () => {
  const upwards = files('src')
    .filter(isShipped)
    .flatMap((path) => {
      const own = levels.get(roomOf(path)) ?? 0
      return [...readFileSync(path, 'utf8').matchAll(valueImport)].flatMap(([, target = '']) => {
        const room = roomOf(normalize(join(dirname(path), target)))
        const level = levels.get(room) ?? Number.POSITIVE_INFINITY
        const isFine = level < own || room === roomOf(path)
        return isFine ? [] : [`${path} uses ${room}: ${target}`]
      })
    })
  expect(upwards).toEqual([])
})
