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

/** PixiJS gives the empty texture a size of one pixel. Here, nodes without a picture have no size. */
Object.assign(Texture.EMPTY, { orig: new Rectangle() })

/** The renderer's object for a node: its picture and its children. These inherit its position, but not its color. */
export class Picture extends ViewContainer {
  override readonly renderPipeId = 'picture'
  override allowChildren = true
  override batched = true
  texture = Texture.EMPTY
  /** `undefined` = the whole picture. */
  shape: Shape | undefined
  owner: unknown
  /** The values in the form that the renderer's batches read. */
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
  // PixiJS would add these properties later, in any order. If all pictures have the same properties in the same order,
  // browsers read them several times as fast and need no extra object for each fraction.
  override _zIndex = 0
  override sortableChildren = false
  override sortDirty = false

  constructor() {
    super({})
  }

  /** Call this after changing a value. */
  changed() {
    this.onViewUpdate()
  }

  /** Called before the picture is drawn. Texts paint themselves here, so invisible ones cost nothing. */
  prepare() {}
  /** Frees memory that only this picture uses. If the picture is shown again, the memory is allocated again. */
  free() {}

  protected override updateBounds() {
    this._bounds.copyFrom(this.item.bounds)
  }

  /** Draws children with a negative depth behind the picture. */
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
    this.drawn = this.hasContent
    if (this.drawn) renderer.renderPipes.batch.addToBatch(forBatch(item), set)
    this.didViewUpdate = false
  }

  /** Whether there is anything to draw. With an empty element, the batch would draw its whole buffer. */
  private get hasContent() {
    return this.texture !== Texture.EMPTY && this.item.indexSize > 0
  }

  /** Updates the values. Returns false if they do not fit into the current batches, which must then be rebuilt. */
  fits() {
    const { drawn, item } = this
    const same = this.refresh()
    return drawn ? same && item._batcher.checkAndUpdateTexture(forBatch(item), item.texture) : !this.hasContent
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

/** Not inside `refresh`, which would then allocate a function for each picture on each frame. */
const isSameList = (a: readonly number[], b: ArrayLike<number>) => a === b || a.every((value, i) => value === b[i])

/** PixiJS gives this status to nodes that are visible, renderable and not culled, if their ancestors are too. */
const SHOWN_STATUS = 0b111

extensions.add(
  class implements RenderPipe<Picture> {
    static extension = { type: [ExtensionType.WebGLPipes], name: 'picture' } as const
    addRenderable() {}
    updateRenderable(picture: Picture) {
      picture.repack()
    }
    validateRenderable(picture: Picture) {
      return picture.globalDisplayStatus === SHOWN_STATUS && !picture.fits()
    }
    destroy() {}
  },
)
