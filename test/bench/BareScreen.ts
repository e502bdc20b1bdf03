import { Container, Sprite, Texture, WebGLRenderer } from 'pixi.js'
import { Picture } from '../../src/platform/engine/Picture'
import { SceneBloodLabel } from '../../src/scene/views/SceneBloodLabel'

type Change = () => void

/**
 * Draws the client's tree with PixiJS alone: a sprite for each picture, and a container for each node that holds others.
 * The changes of each frame are recorded beforehand, so that only applying and drawing them is timed.
 */
export class BareScreen {
  private readonly renderer = new WebGLRenderer()
  private readonly stage = new Container()
  /** The container and the sprites for each node of the client. */
  private readonly twins = new WeakMap<Container, { box: Container; sprites: Sprite[] }>()
  /** The values that were recorded last. */
  private readonly known = new WeakMap<object, readonly unknown[]>()
  private readonly frames: Change[][] = []

  async start() {
    await this.renderer.init({ width: 64, height: 36, antialias: false, skipExtensionImports: true })
    this.renderer.gl.drawElements = () => {}
  }
  /** Records what has changed since the last frame. */
  record(root: Container) {
    this.frames.push([])
    this.setChildren(this.stage, [this.follow(root)])
  }
  /** Draws the recorded frames. */
  play() {
    for (const changes of this.frames.splice(0)) {
      for (const change of changes) change()
      this.renderer.render(this.stage)
    }
  }

  private change(target: object, values: readonly unknown[], apply: Change) {
    const before = this.known.get(target)
    if (before?.length === values.length && values.every((value, i) => value === before[i])) return
    this.known.set(target, values)
    this.frames.at(-1)?.push(apply)
  }

  /** Returns what is drawn for a node. */
  private follow(node: Container): Container {
    const { box, sprites } = this.twins.get(node) ?? { box: new Container(), sprites: [] }
    this.twins.set(node, { box, sprites })
    const pictures = this.showPictures(node, sprites)
    const [single] = node.children.length || pictures.length > 1 ? [] : pictures
    const twin = single ?? box
    const { x, y, rotation, zIndex } = node
    const { x: pivotX, y: pivotY } = node.pivot
    const { x: scaleX, y: scaleY } = node.scale
    const isShown = node.visible && !node.culled
    this.change(twin.position, [x, y, rotation, zIndex, pivotX, pivotY, scaleX, scaleY, isShown], () => {
      twin.position.set(x, y)
      twin.pivot.set(pivotX, pivotY)
      twin.scale.set(scaleX, scaleY)
      twin.rotation = rotation
      twin.zIndex = zIndex
      twin.visible = isShown
    })
    if (isShown && !single) {
      box.isRenderGroup = node.isRenderGroup
      this.setChildren(box, [...pictures, ...node.children.map((child) => this.follow(child as Container))])
    }
    return twin
  }
  private setChildren(box: Container, children: readonly Container[]) {
    const before = (this.known.get(box.children) ?? []) as readonly Container[]
    const removed = before.filter((child) => !children.includes(child))
    const added = children.filter((child) => !before.includes(child))
    this.change(box.children, children, () => {
      for (const child of removed) box.removeChild(child)
      for (const child of added) box.addChild(child)
    })
  }
  private showPictures(node: Container, sprites: Sprite[]) {
    if (!(node instanceof Picture) || node.texture === Texture.EMPTY) return []
    const { texture, owner, item } = node
    const alpha = (item.color >>> 24) / 255
    // The client draws the parts of a health bar together. Otherwise, each needs a sprite.
    const bars = owner instanceof SceneBloodLabel ? [owner.lastValue, owner.curValue].filter((part) => part > 0) : []
    return [texture, ...bars].map((_, i) => {
      const sprite = sprites[i] ?? new Sprite({ anchor: { x: 0, y: 1 } })
      sprites[i] = sprite
      this.change(sprite, [texture, alpha], () => {
        sprite.texture = texture
        sprite.alpha = alpha
      })
      return sprite
    })
  }
}
