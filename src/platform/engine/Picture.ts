import type { DefaultBatchableMeshElement, InstructionSet, Renderer, RenderLayer, RenderPipe } from 'pixi.js'
import { Bounds, ExtensionType, extensions, Rectangle, Texture, ViewContainer } from 'pixi.js'

/** Triangles that show parts of a picture; see `shapes.ts`. */
export interface Shape {
  positions: number[]
  uvs: number[]
  indices: number[]
}
type Item = Omit<DefaultBatchableMeshElement, 'packAsQuad' | 'roundPixels'> & {
  packAsQuad: boolean
  roundPixels: number
  bounds: Bounds
}
const forBatch = (item: Item) => item as unknown as DefaultBatchableMeshElement

/** To the renderer it is a picture of one pixel; whoever shows nothing has no size here. */
Object.assign(Texture.EMPTY, { orig: new Rectangle() })

/** The renderer's side of a node: its own picture and its children, which inherit its place but not its colour. */
export class Picture extends ViewContainer {
  override readonly renderPipeId = 'picture'
  override allowChildren = true
  override batched = true
  texture = Texture.EMPTY
  /** Undefined: the whole picture. */
  shape: Shape | undefined
  owner: unknown
  /** As the batch reads it. */
  readonly item = {
    batcherName: 'default',
    topology: 'triangle-list',
    blendMode: 'normal',
    color: 0xffffffff,
    roundPixels: 0,
    texture: Texture.EMPTY,
    bounds: new Bounds(),
    transform: this.groupTransform,
    packAsQuad: true,
    attributeSize: 4,
    indexSize: 6,
    positions: [],
    uvs: [],
    indices: [],
    indexOffset: 0,
    attributeOffset: 0,
  } as unknown as Item
  private drawn = false
  // The renderer would add these when it first needs them, in any order. Pictures that are all built alike are read
  // several times as fast, and without a new object for each fraction.
  override _zIndex = 0
  override sortableChildren = false
  override sortDirty = false

  constructor() {
    super({})
  }

  /** To be called after a value was changed. */
  changed() {
    this.onViewUpdate()
  }

  /** Texts paint themselves here, so only when they are seen. */
  prepare() {}
  /** Gives back at once what only this picture uses; shown again, it takes it anew. */
  free() {}

  protected override updateBounds() {
    this._bounds.copyFrom(this.item.bounds)
  }

  /** Children below zero lie behind the picture. */
  override collectRenderablesSimple(set: InstructionSet, renderer: Renderer, layer: RenderLayer) {
    let isCollected = false
    for (const child of this.children) {
      if (!isCollected && child.zIndex >= 0) {
        this.collect(set, renderer)
        isCollected = true
      }
      child.collectRenderables(set, renderer, layer)
    }
    if (!isCollected) this.collect(set, renderer)
  }
  private collect(set: InstructionSet, renderer: Renderer) {
    const { item, localBlendMode: blend } = this
    this.refresh()
    item.transform = this.groupTransform
    item.blendMode = blend === 'inherit' ? 'normal' : blend
    this.drawn = this.seen
    if (this.drawn) renderer.renderPipes.batch.addToBatch(forBatch(item), set)
    this.didViewUpdate = false
  }

  /** An empty element would make the batch draw everything in its buffer. */
  private get seen() {
    return this.texture !== Texture.EMPTY && this.item.indexSize > 0
  }

  /** Takes new values over; false if the batches must be built anew. */
  fits() {
    const { drawn, item } = this
    const same = this.refresh()
    return drawn ? same && item._batcher.checkAndUpdateTexture(forBatch(item), item.texture) : !this.seen
  }

  repack() {
    if (this.drawn) this.item._batcher.updateElement(forBatch(this.item))
  }

  private refresh() {
    this.prepare()
    const { item, texture, shape } = this
    const { x, y, width, height } = texture.trim ?? texture.orig
    const top = y - texture.orig.height
    item.texture = texture
    item.bounds.set(x, top, x + width, top + height)
    const vertices = shape ? shape.positions.length / 2 : 4
    const size = shape ? shape.indices.length : 6
    const same =
      item.packAsQuad === !shape &&
      vertices === item.attributeSize &&
      size === item.indexSize &&
      (!shape || isSameList(shape.indices, item.indices))
    if (shape) Object.assign(item, shape)
    item.packAsQuad = !shape
    item.attributeSize = vertices
    item.indexSize = size
    return same
  }
}

/** Apart from `refresh`, which would make room for the inner function for each picture on each frame. */
const isSameList = (a: readonly number[], b: ArrayLike<number>) => a === b || a.every((value, i) => value === b[i])

/** The renderer's word for a node that is visible, renderable and not culled, like everything that holds it. */
const SHOWN = 0b111

extensions.add(
  class implements RenderPipe<Picture> {
    static extension = { type: [ExtensionType.WebGLPipes], name: 'picture' } as const
    addRenderable() {}
    updateRenderable(picture: Picture) {
      picture.repack()
    }
    validateRenderable(picture: Picture) {
      return picture.globalDisplayStatus === SHOWN && !picture.fits()
    }
    destroy() {}
  },
)
