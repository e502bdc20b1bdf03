import '../../src/platform/engine/Clip'
import { Container, Rectangle, Sprite, Texture, WebGLRenderer } from 'pixi.js'
import { ColorMode, installColorModes } from '../../src/platform/engine/colorModes'
import { EngineNode } from '../../src/platform/engine/EngineNode'
import { type Figure, ratioOf, timeOf } from './figures'

const FIGURES = 300
const PARTS = 5
const CELLS = 400
const FRAMES = 400

class Part extends EngineNode {
  show(texture: Texture) {
    this.showTexture(texture)
    this.setContentSize(texture.orig.width, texture.orig.height)
  }
}

/** Draws some pictures onto one sheet. */
function drawSheet() {
  const canvas = document.createElement('canvas')
  canvas.width = canvas.height = 512
  const pen = canvas.getContext('2d') as CanvasRenderingContext2D
  const { source } = Texture.from(canvas)
  return Array.from({ length: 64 }, (_, i) => {
    const [x, y] = [(i % 8) * 64, Math.floor(i / 8) * 64]
    pen.fillStyle = `hsl(${i * 5} 80% 50%)`
    pen.fillRect(x + 8, y + 8, 48, 48)
    return new Texture({ source, frame: new Rectangle(x, y, 64, 64) })
  })
}

async function newRenderer() {
  const renderer = new WebGLRenderer()
  await renderer.init({ width: 1280, height: 720, antialias: false, skipExtensionImports: true })
  return renderer
}

export async function measureEngine(): Promise<Figure[]> {
  const textures = drawSheet()
  const at = (i: number) => textures[i % textures.length] as Texture
  const own = await newRenderer()
  const bare = await newRenderer()
  installColorModes(own)

  const root = new EngineNode()
  const stage = new Container({ y: 720 })
  root.attachTo(stage)
  const figures = Array.from({ length: FIGURES }, () => {
    const figure = new EngineNode()
    root.addChild(figure)
    return { figure, parts: addParts(figure, PARTS) }
  })
  const bareStage = new Container()
  const bareFigures = Array.from({ length: FIGURES }, () => {
    const figure = bareStage.addChild(new Container())
    return { figure, parts: Array.from({ length: PARTS }, () => figure.addChild(new Sprite())) }
  })

  const drawOwn = (tick: number) => {
    figures.forEach(({ figure, parts }, i) => {
      figure.setPosition((i * 37 + tick) % 1280, (i * 53 + tick) % 720)
      figure.setZ((i * 7 + tick) % FIGURES)
      parts.forEach((part, p) => {
        part.show(at(i + p + tick))
        part.setZ((p + tick) % PARTS)
        part.setPosition(tick % 7, p)
      })
    })
    own.render(stage)
  }
  const drawBare = (tick: number) => {
    bareFigures.forEach(({ figure, parts }, i) => {
      figure.position.set((i * 37 + tick) % 1280, (i * 53 + tick) % 720)
      figure.zIndex = (i * 7 + tick) % FIGURES
      parts.forEach((part, p) => {
        part.texture = at(i + p + tick)
        part.zIndex = (p + tick) % PARTS
        part.position.set(tick % 7, p)
      })
    })
    bare.render(bareStage)
  }
  const times = Array.from(
    { length: FRAMES },
    (_, tick) => [timeOf(() => drawOwn(tick)), timeOf(() => drawBare(tick))] as const,
  )
  const warm = times.slice(FRAMES / 2)

  return [
    { name: '300 moving figures of 5 pictures, times bare PixiJS', value: ratioOf(warm), most: 1.5 },
    { name: '400 cells in mixed color modes, draw calls', value: await countCalls(textures), most: 4 },
  ]
}

function addParts(parent: EngineNode, count: number) {
  return Array.from({ length: count }, () => {
    const part = new Part()
    parent.addChild(part)
    return part
  })
}

async function countCalls(textures: Texture[]) {
  const renderer = await newRenderer()
  installColorModes(renderer)
  const root = new EngineNode()
  const stage = new Container({ y: 720 })
  root.attachTo(stage)
  addParts(root, CELLS).forEach((cell, i) => {
    cell.show(textures[i % textures.length] as Texture)
    cell.setPosition((i % 20) * 64, Math.floor(i / 20) * 36)
    cell.setColorMode(i % 3 ? ColorMode.normal : ColorMode.gray)
  })
  let calls = 0
  const { gl } = renderer
  const draw = gl.drawElements.bind(gl)
  gl.drawElements = (...options) => {
    calls++
    draw(...options)
  }
  renderer.render(stage)
  return calls
}
