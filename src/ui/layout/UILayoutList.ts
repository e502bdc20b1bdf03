import { ByteArray } from '../../core/ByteArray'
import { list, text, uint, ushort } from '../../core/kinds'
import { print } from '../../core/log'
import { record } from '../../core/record'
import type { Layout } from './layout'

/** Where a layout lies: the bodies follow the index, in its order. */
class LayoutEntry extends record({ name: text, length: uint }) {}
const index = list(ushort, LayoutEntry)
const decoder = new TextDecoder()
const encoder = new TextEncoder()

/** The archives of all windows' layouts. A body is read when its window first opens. */
export class UILayoutList {
  private readonly bodies = new Map<string, Uint8Array>()
  private readonly layouts = new Map<string, Layout>()

  /** Layouts of archives that were loaded before are found first. */
  loadData(bytes: Uint8Array) {
    const buffer = new ByteArray().wrap(bytes)
    for (const { name, length } of index.read(buffer)) {
      const body = buffer.readBytes(length)
      if (!this.bodies.has(name)) this.bodies.set(name, body)
    }
  }
  isLoaded() {
    return this.bodies.size > 0
  }

  getLayout(name: string): Layout | undefined {
    const known = this.layouts.get(name)
    if (known) return known
    const body = this.bodies.get(name)
    if (!body) {
      print('!!!!!!! json data is null: ', name)
      return undefined
    }
    const layout = JSON.parse(decoder.decode(body)) as Layout
    this.layouts.set(name, layout)
    return layout
  }

  /** The archive's bytes, as `loadData` reads them. */
  static pack(layouts: readonly Layout[]): Uint8Array {
    const bodies = layouts.map((layout) => encoder.encode(JSON.stringify(layout)))
    const buffer = new ByteArray()
    index.write(
      buffer,
      layouts.map(({ name }, i) => ({ name, length: bodies[i]?.length ?? 0 })),
    )
    for (const body of bodies) buffer.writeBytes(body)
    return buffer.toBytes()
  }
}
