import './Clip'
import './Picture'
import { Container, RenderTexture, WebGLRenderer } from 'pixi.js'
import { installColorModes } from './colorModes'
import type { EngineNode, Size } from './EngineNode'
import { TextPicture } from './TextPicture'
import { TouchDispatcher } from './TouchDispatcher'

const DESIGN: Size = { width: 1280, height: 720 }
/** Between a squarish tablet and the longest phone; beyond, dark stripes stay. */
const NARROWEST = 4 / 3
const WIDEST = 21 / 9
/** Denser pictures cost memory and show no difference. */
const DENSEST = 2

/**
 * The window's size in points: at least the design's on both axes, in the shape that the screen has at the start. A
 * phone that is held upright will be turned.
 */
export function pointsOf(width: number, height: number): Size {
  const shape = Math.min(Math.max(width / height, height / width, NARROWEST), WIDEST)
  return shape > DESIGN.width / DESIGN.height
    ? { width: Math.round(DESIGN.height * shape), height: DESIGN.height }
    : { width: DESIGN.width, height: Math.round(DESIGN.width / shape) }
}

/** Draws a scene on a canvas that fills the page, and sends it the fingers. */
export class GameScreen {
  private readonly renderer = new WebGLRenderer()
  private readonly stage = new Container()
  private readonly touches: TouchDispatcher
  private lastFrame: number | undefined
  private fittedTo = ''

  constructor(
    private readonly scene: EngineNode,
    private readonly points: Size,
    private readonly onFrame: (seconds: number) => void,
  ) {
    this.touches = new TouchDispatcher(scene)
  }

  async start(parent: HTMLElement) {
    const { width, height } = this.points
    await this.renderer.init({ width, height, antialias: false, skipExtensionImports: true, backgroundColor: 0x0b0807 })
    installColorModes(this.renderer)
    this.scene.attachTo(this.stage)
    this.stage.y = height
    this.fit()
    this.listen(this.renderer.canvas)
    parent.appendChild(this.renderer.canvas)
    requestAnimationFrame(this.frame)
  }

  /** What the screen shows now. */
  capture() {
    const target = RenderTexture.create(this.points)
    this.renderer.render({ container: this.stage, target })
    return target
  }

  /**
   * Shows the whole scene as large as the window allows, in its middle. Each pixel of the canvas lies on one of the
   * screen, which keeps it sharp at any size.
   */
  private fit() {
    const { width, height } = this.points
    const { innerWidth, innerHeight, devicePixelRatio } = window
    const scale = Math.min(innerWidth / width, innerHeight / height)
    const room = [innerWidth, innerHeight, devicePixelRatio].join()
    // A hidden frame of a page has no size.
    if (!scale || room === this.fittedTo) return
    this.fittedTo = room
    const density = Math.min(scale * devicePixelRatio, DENSEST)
    this.renderer.resize(width, height, density)
    const { canvas } = this.renderer
    const size = { width: (canvas.width * scale) / density, height: (canvas.height * scale) / density }
    const middle = (whole: number, length: number) =>
      `${Math.round(((whole - length) / 2) * devicePixelRatio) / devicePixelRatio}px`
    Object.assign(canvas.style, {
      position: 'fixed',
      width: `${size.width}px`,
      height: `${size.height}px`,
      left: middle(innerWidth, size.width),
      top: middle(innerHeight, size.height),
    })
    TextPicture.setResolution(density)
    this.scene.redraw()
  }

  private readonly frame = (now: number) => {
    requestAnimationFrame(this.frame)
    // Not every browser tells when a phone is turned or a window comes to another screen.
    this.fit()
    const seconds = (now - (this.lastFrame ?? now)) / 1000
    this.lastFrame = now
    this.onFrame(seconds)
    this.renderer.render(this.stage)
  }

  private listen(canvas: HTMLCanvasElement) {
    const at = (event: PointerEvent): [finger: number, x: number, y: number] => {
      const box = canvas.getBoundingClientRect()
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
