import './Clip'
import './Picture'
import { Container, RenderTexture, WebGLRenderer } from 'pixi.js'
import { installColorModes } from './colorModes'
import type { EngineNode, Size } from './EngineNode'
import { roomOnPage, scaleOf } from './room'
import { TextPicture } from './TextPicture'
import { TouchDispatcher } from './TouchDispatcher'

/** Denser pictures cost memory and show no difference. */
const DENSEST = 2
/** Milliseconds between two looks at how much room the page has, which are too dear for each frame. */
const FIT_PACE = 200

/** The browser has no means to draw the game. */
export class NoGraphics extends Error {}

/** Draws a scene on a canvas that fills the page, also under a phone's notch, and sends it the fingers. */
export class GameScreen {
  private readonly renderer = new WebGLRenderer()
  private readonly stage = new Container()
  /** Where the scene's window lies on the page; the canvas in it is wider. */
  private readonly area = document.createElement('div')
  private readonly touches: TouchDispatcher
  private lastFrame: number | undefined
  private fittedTo = ''
  private fitsAgainAt = 0

  constructor(
    private readonly scene: EngineNode,
    private readonly points: Size,
    private readonly onFrame: (seconds: number) => void,
  ) {
    this.touches = new TouchDispatcher(scene)
  }

  async start(parent: HTMLElement) {
    const options = { antialias: false, skipExtensionImports: true, backgroundColor: 0x0b0807 }
    await this.renderer.init(options).catch((cause) => {
      throw new NoGraphics('There is no WebGL', { cause })
    })
    installColorModes(this.renderer)
    this.scene.attachTo(this.stage)
    this.fit()
    this.listen(this.renderer.canvas)
    // Not every browser tells when a phone is turned or a window comes to another screen, so it is also looked up.
    addEventListener('resize', () => {
      this.fitsAgainAt = 0
    })
    this.area.id = 'window'
    this.area.append(this.renderer.canvas)
    parent.append(this.area)
    requestAnimationFrame(this.frame)
  }

  /** What the screen shows now. */
  capture() {
    const target = RenderTexture.create(this.points)
    const { x } = this.stage
    this.stage.x = 0
    this.renderer.render({ container: this.stage, target })
    this.stage.x = x
    return target
  }

  /**
   * Shows the whole scene as large as the page allows, in the middle of its room. Each pixel of the canvas lies on one of
   * the screen, which keeps it sharp at any size.
   */
  private fit() {
    const room = roomOnPage()
    const { devicePixelRatio } = window
    const scale = scaleOf(this.points, room)
    const size = [...Object.values(room), devicePixelRatio].join()
    // A hidden frame of a page has no size.
    if (!scale || size === this.fittedTo) return
    this.fittedTo = size
    const onPixel = (length: number) => Math.round(length * devicePixelRatio) / devicePixelRatio
    const [left, right] = [onPixel(room.left), onPixel(room.right)]
    const density = Math.min(scale * devicePixelRatio, DENSEST)
    const points = {
      width: fill(this.points.width, room.width / scale),
      height: fill(this.points.height, room.height / scale),
    }
    this.stage.scale.set(points.width / this.points.width, points.height / this.points.height)
    this.stage.position.set(left / scale, points.height)
    this.renderer.resize(points.width + (left + right) / scale, points.height, density)
    const { canvas } = this.renderer
    const width = (canvas.width * scale) / density - left - right
    const height = (canvas.height * scale) / density
    const x = room.left + onPixel((room.width - width) / 2)
    place(this.area, 'fixed', x, onPixel((room.height - height) / 2), width, height)
    place(canvas, 'absolute', -left, 0, left + width + right, height)
    TextPicture.setResolution(density)
    this.scene.redraw()
  }

  private readonly frame = (now: number) => {
    requestAnimationFrame(this.frame)
    if (now >= this.fitsAgainAt) {
      this.fitsAgainAt = now + FIT_PACE
      this.fit()
    }
    const seconds = (now - (this.lastFrame ?? now)) / 1000
    this.lastFrame = now
    this.onFrame(seconds)
    this.renderer.render(this.stage)
  }

  private listen(canvas: HTMLCanvasElement) {
    const at = (event: PointerEvent): [finger: number, x: number, y: number] => {
      const box = this.area.getBoundingClientRect()
      const scale = this.points.width / box.width
      return [event.pointerId, (event.clientX - box.left) * scale, (box.bottom - event.clientY) * scale]
    }
    canvas.style.touchAction = 'none'
    canvas.addEventListener('pointerdown', (event) => {
      if (event.button !== 0) return
      canvas.setPointerCapture(event.pointerId)
      this.touches.began(...at(event))
    })
    canvas.addEventListener('pointermove', (event) => this.touches.moved(...at(event)))
    canvas.addEventListener('pointerup', (event) => this.touches.ended(...at(event)))
    canvas.addEventListener('pointercancel', (event) => this.touches.cancelled(event.pointerId))
    canvas.addEventListener('contextmenu', (event) => event.preventDefault())
  }
}

/** Windows are whole points, which pages seldom are: what is missing to a page's edge would be a dark line there. */
const fill = (points: number, room: number) => (room - points < 1 ? room : points)

function place(element: HTMLElement, position: string, x: number, y: number, width: number, height: number) {
  const [left, top, ...size] = [x, y, width, height].map((length) => `${length}px`)
  Object.assign(element.style, { position, left, top, width: size[0], height: size[1] })
}
