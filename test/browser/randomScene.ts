import '../../src/platform/engine/Clip'
import { Container, Rectangle, Texture, WebGLRenderer } from 'pixi.js'
import { ColorMode, installColorModes } from '../../src/platform/engine/colorModes'
import { EngineNode } from '../../src/platform/engine/EngineNode'
import type { Shape } from '../../src/platform/engine/Picture'
import { newRectangles, nineSlice, reveal, shape, sweep } from '../../src/platform/engine/shapes'
import { TextPicture } from '../../src/platform/engine/TextPicture'

const WIDTH = 160
const HEIGHT = 120
const MAX_NODES = 60
/** More sheets than fit into one draw call. */
const SHEETS = 20

/**
 * Changes a scene at random, frame by frame, and compares it every few frames with the same scene drawn from scratch.
 * Resolves to the changes before the first difference.
 */
export async function playRandomScene(seed: number, frames: number) {
  const renderer = new WebGLRenderer()
  await renderer.init({ width: WIDTH, height: HEIGHT, antialias: false, skipExtensionImports: true })
  installColorModes(renderer)
  const stage = new Container({ y: HEIGHT })
  const scene = new RandomScene(seed)
  scene.root.attachTo(stage)
  const { gl } = renderer
  const read = () => {
    const pixels = new Uint32Array(WIDTH * HEIGHT)
    gl.readPixels(0, 0, WIDTH, HEIGHT, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(pixels.buffer))
    return pixels
  }
  const pictures = new Set<string>()
  let changes: string[] = []
  for (let frame = 0; frame < frames; frame++) {
    changes.push(`frame ${frame}`, ...scene.change())
    renderer.render(stage)
    if (scene.next(4)) continue
    const shown = read()
    rebuild(stage)
    renderer.render(stage)
    const anew = read()
    if (anew.some((pixel, i) => pixel !== shown[i])) return { changes, pictures: pictures.size }
    pictures.add(anew.join())
    changes = []
  }
  renderer.destroy()
  return { changes: [], pictures: pictures.size }
}

/** Makes the renderer forget the last frame. */
function rebuild({ renderGroup, children }: Container) {
  if (renderGroup) renderGroup.structureDidChange = true
  for (const child of children) rebuild(child)
}

/** A node that shows a picture or a text, or only its children. */
class Thing extends EngineNode {
  declare protected readonly view: TextPicture
  private readonly rectangle = newRectangles()
  constructor(readonly kind: 'picture' | 'text' | 'group') {
    super(kind === 'text' ? new TextPicture() : undefined)
    if (kind === 'group') this.makeRenderGroup()
  }

  show(texture: Texture) {
    if (this.kind !== 'picture') return
    this.showTexture(texture)
    this.showShape(undefined)
    this.setContentSize(texture.orig.width, texture.orig.height)
  }
  showPart(part: (texture: Texture, rectangle: Shape) => Shape) {
    const { texture } = this.view
    if (this.kind === 'picture' && texture !== Texture.EMPTY) this.showShape(part(texture, this.rectangle))
  }
  write(text: string) {
    if (this.kind === 'text') this.view.write([{ text, x: 0, y: 0, size: 12 }], text.length * 12, 16)
  }
  isIn(other: EngineNode) {
    for (let node: EngineNode | undefined = this; node; node = node.getParent()) if (node === other) return true
    return false
  }
}

class RandomScene {
  readonly root = new Thing('group')
  private nodes: Thing[] = []
  private readonly textures = drawSheets()

  constructor(private state: number) {}

  /** Returns a random integer below the limit. */
  next(limit: number) {
    this.state = (Math.imul(this.state, 1664525) + 1013904223) >>> 0
    return Math.floor((this.state / 2 ** 32) * limit)
  }
  private pick<T>(...list: readonly T[]) {
    return list[this.next(list.length)] as T
  }
  private get nextFlag() {
    return this.next(2) === 1
  }
  private get newParent() {
    return this.nextFlag ? this.root : this.pick(this.root, ...this.nodes)
  }
  private get newDepth() {
    return this.next(5) - 2
  }

  /** Makes a few random changes, and returns each with the index of its node. */
  change() {
    return Array.from({ length: 1 + this.next(5) }, () => {
      const name = this.pick(...Object.keys(this.changes)) as keyof RandomScene['changes']
      const node = this.pick(...this.nodes) ?? this.add()
      this.changes[name](node)
      return `${name} ${this.nodes.indexOf(node)}`
    })
  }

  private add() {
    const node = new Thing(this.pick('picture', 'picture', 'picture', 'picture', 'text', 'text', 'group'))
    this.changes.move(node)
    this.changes.write(node)
    this.changes.picture(node)
    this.newParent.addChild(node, this.newDepth)
    this.nodes.push(node)
    return node
  }

  private readonly changes = {
    add: () => this.nodes.length < MAX_NODES && this.add(),
    remove: (node: Thing) => {
      if (this.nodes.length < MAX_NODES / 2) return
      this.nodes = this.nodes.filter((other) => !other.isIn(node))
      node.release()
    },
    moveTo: (node: Thing) => {
      const parent = this.newParent
      if (!parent.isIn(node)) parent.addChild(node, this.newDepth)
    },
    picture: (node: Thing) => node.show(this.pick(Texture.EMPTY, ...this.textures)),
    part: (node: Thing) => {
      const insets = { x: 5, y: 4, width: 3, height: 2 }
      const share = this.next(9) / 8
      const ways = [
        (texture: Texture, rectangle: Shape) => reveal(rectangle, texture, share, { width: 40, height: 9 }),
        (texture: Texture) => shape(texture, sweep(texture, share)),
        (texture: Texture) => shape(texture, nineSlice(texture, insets, 40 * share, 9)),
      ]
      node.showPart(this.pick(...ways))
    },
    write: (node: Thing) => node.write(this.pick('', '江', '江湖', '武林大会', '12:30')),
    move: (node: Thing) => node.setPosition(this.next(WIDTH * 4) / 4, this.next(HEIGHT * 4) / 4),
    depth: (node: Thing) => node.setZ(this.newDepth),
    show: (node: Thing) => node.setVisible(this.next(3) > 0),
    cull: (node: Thing) => node.setCulled(this.next(3) === 0),
    scale: (node: Thing) => node.setScale(this.pick(1, 1.5, 0.5, -1), this.pick(1, 2)),
    turn: (node: Thing) => node.setRotation(this.next(4) * 90),
    anchor: (node: Thing) => node.setAnchorPoint(this.next(3) / 2, this.next(3) / 2),
    clip: (node: Thing) =>
      node.setClip(this.nextFlag ? { x: this.next(9), y: 0, width: this.next(60), height: this.next(60) } : undefined),
    opacity: (node: Thing) => node.setOpacity(this.next(7) * 50),
    color: (node: Thing) => node.setColor(this.pick(0xffffff, 0xff8000, 0x336699)),
    passOn: (node: Thing) => {
      node.setCascadeOpacityEnabled(this.nextFlag)
      node.setCascadeColorEnabled(this.nextFlag)
    },
    mode: (node: Thing) => node.setColorMode(this.pick(ColorMode.normal, ColorMode.gray, ColorMode.flash)),
    highlight: (node: Thing) => node.setHighlight(0x3b3300, 1, 1 + this.next(3) / 10),
    light: (node: Thing) => node.setAdditive(this.nextFlag),
    density: () => {
      TextPicture.setResolution(1 + this.next(2))
      this.root.redraw()
    },
  } satisfies Record<string, (node: Thing) => unknown>
}

/** Draws sheets with two frames each, one of them trimmed. */
function drawSheets() {
  return Array.from({ length: SHEETS }, (_, i) => {
    const canvas = document.createElement('canvas')
    canvas.width = canvas.height = 32
    const pen = canvas.getContext('2d') as CanvasRenderingContext2D
    for (let spot = 0; spot < 64; spot++) {
      pen.fillStyle = `hsl(${i * 50 + spot * 20} 80% ${30 + (spot % 5) * 10}% / ${spot % 7 ? 1 : 0.4})`
      pen.fillRect((spot % 8) * 4, Math.floor(spot / 8) * 4, 4, 4)
    }
    const { source } = Texture.from(canvas)
    return [
      new Texture({ source, frame: new Rectangle(0, 0, 16, 32) }),
      new Texture({
        source,
        frame: new Rectangle(16, 4, 12, 20),
        orig: new Rectangle(0, 0, 20, 24),
        trim: new Rectangle(3, 2, 12, 20),
      }),
    ]
  }).flat()
}
