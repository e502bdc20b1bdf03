import { resolve } from 'node:path'
import { pathToFileURL } from 'node:url'
import { errorText } from '../src/core/log'
import type { Layout } from '../src/ui/layout/layout'
import { UILayoutList } from '../src/ui/layout/UILayoutList'
import { filesIn, type IncrementalBuild } from './IncrementalBuild'

const isLayout = (value: unknown): value is Layout => typeof value === 'object' && value !== null && 'nodes' in value

/** Reads the layouts of all windows. A faulty one is reported and left out. */
async function readLayouts(build: IncrementalBuild): Promise<Layout[]> {
  const layouts = new Map<string, Layout>()
  for (const file of filesIn('src', '.layout.ts')) {
    try {
      const found = Object.values(await import(pathToFileURL(resolve(file)).href)).filter(isLayout)
      if (!found.length) throw new Error('no layout is exported')
      for (const layout of found) {
        if (layouts.has(layout.name)) throw new Error(`another layout is called ${layout.name}`)
        check(layout)
        layouts.set(layout.name, layout)
      }
    } catch (error) {
      build.faults.push(`${file}: ${errorText(error)}`)
    }
  }
  return [...layouts.values()]
}

/** Throws if a node is listed before its parent, which must be created first. */
function check({ name, nodes }: Layout) {
  const made = new Set<string>()
  for (const [node, element] of Object.entries(nodes)) {
    if (element.in !== undefined && !made.has(element.in)) {
      const fault = element.in in nodes ? 'is listed later' : 'does not exist'
      throw new Error(`"${node}" of ${name} is in "${element.in}", which ${fault}`)
    }
    made.add(node)
  }
}

/** Packs all layouts for the client. Resolves to the names of their pictures. */
export async function makeLayouts(build: IncrementalBuild): Promise<string[]> {
  const layouts = await readLayouts(build)
  const archive = UILayoutList.pack(layouts)
  await build.product('layouts', [archive], async () => ({ 'res/GameUI/ui.data': archive }))
  const frames = layouts.flatMap(({ nodes }) => Object.values(nodes).flatMap(({ frame }) => frame ?? []))
  return [...new Set(frames)].sort()
}
