import { ByteArray } from '../../core/ByteArray'
import { list, text, uint, ushort } from '../../core/kinds'
import { print } from '../../core/log'
import { record } from '../../core/record'
import type { Layout } from './layout'

/** An entry of the index. The layouts follow the index in the same order. */
class LayoutEntry extends record({ name: text, length: uint }) {}
const index = list(ushort, LayoutEntry)
const decoder = new TextDecoder()
const encoder = new TextEncoder()

/** The layouts of all windows. Each is parsed when its window first opens. */
export class UILayoutList {
  private readonly bodies = new Map<string, Uint8Array>()
  private readonly layouts = new Map<string, Layout>()

  /** Adds an archive. If a layout exists in several archives, the first one is used. */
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

  /** Returns the bytes of an archive for `loadData`. */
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
