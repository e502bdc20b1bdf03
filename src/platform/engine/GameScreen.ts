import './Clip'
import './Picture'
import { Container, RenderTexture, WebGLRenderer } from 'pixi.js'
import { installColorModes } from './colorModes'
import type { EngineNode, Size } from './EngineNode'
import { isShrunkByKeyboard, type Room, roomOnPage, scaleOf } from './room'
import { TextPicture } from './TextPicture'
import { TouchDispatcher } from './TouchDispatcher'

/** Pixels per point. More would cost memory and make no visible difference. */
const MAX_RESOLUTION = 2
/** Milliseconds between two checks of the page size, which are too slow for every frame. */
const FIT_INTERVAL = 200
/** In points. Some browsers report how far the mouse wheel has turned in lines. */
const LINE_HEIGHT = 30

/** The browser cannot draw the game, because it has no WebGL. */
export class NoGraphics extends Error {}

/**
 * Draws a scene on a canvas that fills the page, including the area under a phone's notch, and passes touches on to it.
 */
export class GameScreen {
  private readonly renderer = new WebGLRenderer()
  private readonly stage = new Container()
  /** The game's window on the page. The canvas in it is wider. */
  private readonly area = document.createElement('div')
  private readonly touches: TouchDispatcher
  private lastFrame: number | undefined
  private fittedTo = ''
  /** The area that the game fills. */
  private room: Room | undefined
  private fitsAgainAt = 0

  constructor(
    private readonly scene: EngineNode,
    private readonly points: Size,
    private readonly onFrame: (seconds: number) => void,
  ) {
    this.touches = new TouchDispatcher(scene)
  }

  /** Call this after `start`. */
  get canvas() {
    return this.renderer.canvas
  }

  async start(parent: HTMLElement) {
    const options = { antialias: false, skipExtensionImports: true, backgroundColor: 0x0b0807 }
    await this.renderer.init(options).catch((cause) => {
      throw new NoGraphics('There is no WebGL', { cause })
    })
    installColorModes(this.renderer)
    const { gl } = this.renderer
    TextPicture.setLimit(gl.getParameter(gl.MAX_TEXTURE_SIZE))
    this.scene.attachTo(this.stage)
    this.fit()
    this.listen(this.canvas)
    // The renderer itself would still count on some textures that are gone.
    this.canvas.addEventListener('webglcontextrestored', () => this.renderer.texture.resetState())
    // Adapts to a new size at once. Some browsers do not report a rotated phone or a move to another screen, so `frame`
    // checks the size too.
    addEventListener('resize', () => {
      this.fitsAgainAt = 0
    })
    this.area.id = 'window'
    this.area.append(this.canvas)
    parent.append(this.area)
    requestAnimationFrame(this.frame)
  }

  /** Takes a screenshot. */
  capture() {
    const target = RenderTexture.create(this.points)
    const { x } = this.stage
    this.stage.x = 0
    this.renderer.render({ container: this.stage, target })
    this.stage.x = x
    return target
  }

  /**
   * Shows the whole scene as large as possible, in the middle of the page. Each pixel of the canvas matches one of the
   * screen, which keeps the picture sharp at any size.
   */
  private fit() {
    const room = roomOnPage()
    const { devicePixelRatio } = window
    const scale = scaleOf(this.points, room)
    const size = [...Object.values(room), devicePixelRatio].join()
    // A hidden iframe has no size.
    if (!scale || size === this.fittedTo) return
    this.fittedTo = size
    // Some browsers shrink the page for a phone's keyboard. Keep the size of the game, so that players can read what
    // they type.
    if (this.room && isShrunkByKeyboard(room, this.room)) return
    this.room = room
    const onPixel = (length: number) => Math.round(length * devicePixelRatio) / devicePixelRatio
    const [left, right] = [onPixel(room.left), onPixel(room.right)]
    const density = Math.min(scale * devicePixelRatio, MAX_RESOLUTION)
    const points = {
      width: fill(this.points.width, room.width / scale),
      height: fill(this.points.height, room.height / scale),
    }
    this.stage.scale.set(points.width / this.points.width, points.height / this.points.height)
    this.stage.position.set(left / scale, points.height)
    this.renderer.resize(points.width + (left + right) / scale, points.height, density)
    const { canvas } = this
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
      this.fitsAgainAt = now + FIT_INTERVAL
      this.fit()
    }
    const seconds = (now - (this.lastFrame ?? now)) / 1000
    this.lastFrame = now
    this.onFrame(seconds)
    this.renderer.render(this.stage)
  }

  private listen(canvas: HTMLCanvasElement) {
    const placeOf = ({ clientX, clientY }: MouseEvent): [x: number, y: number, scale: number] => {
      const box = this.area.getBoundingClientRect()
      const scale = this.points.width / box.width
      return [(clientX - box.left) * scale, (box.bottom - clientY) * scale, scale]
    }
    const at = (event: PointerEvent): [finger: number, x: number, y: number] => {
      const [x, y] = placeOf(event)
      return [event.pointerId, x, y]
    }
    canvas.style.touchAction = 'none'
    canvas.addEventListener('pointerdown', (event) => {
      if (event.button !== 0) return
      canvas.setPointerCapture(event.pointerId)
      this.touches.began(...at(event), event.timeStamp)
    })
    canvas.addEventListener('pointermove', (event) => this.touches.moved(...at(event)))
    canvas.addEventListener('pointerup', (event) => this.touches.ended(...at(event)))
    canvas.addEventListener('pointercancel', (event) => this.touches.cancelled(event.pointerId))
    canvas.addEventListener('wheel', (event) => {
      const [x, y, scale] = placeOf(event)
      const unit = event.deltaMode === WheelEvent.DOM_DELTA_PIXEL ? scale : LINE_HEIGHT
      const { deltaX, deltaY } = event
      // A swipe on a touchpad is never exactly horizontal.
      this.touches.wheeled(x, y, (Math.abs(deltaX) > Math.abs(deltaY) ? deltaX : deltaY) * unit)
    })
    canvas.addEventListener('contextmenu', (event) => event.preventDefault())
  }
}

/** The window is a whole number of points, but the page rarely is. Fills the gap, which would show as a dark line. */
const fill = (points: number, room: number) => (room - points < 1 ? room : points)

function place(element: HTMLElement, position: string, x: number, y: number, width: number, height: number) {
  const [left, top, ...size] = [x, y, width, height].map((length) => `${length}px`)
  Object.assign(element.style, { position, left, top, width: size[0], height: size[1] })
}
