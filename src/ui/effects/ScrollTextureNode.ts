import { Geometry, Matrix, RenderContainer, Shader, State, type WebGLRenderer } from 'pixi.js'
import { app } from '../../core/app'
import type { Point } from '../../platform/engine/EngineNode'
import { textureCache } from '../../platform/engine/TextureCache'
import { NxNode } from '../display/NxNode'

const vertex = `
  in vec2 aPosition;
  in vec2 aTexCoord;
  uniform mat3 uProjectionMatrix;
  uniform mat3 uWorldTransformMatrix;
  uniform mat3 uPlace;
  out vec2 vTexCoord;
  void main() {
    vTexCoord = aTexCoord;
    gl_Position = vec4((uProjectionMatrix * uWorldTransformMatrix * uPlace * vec3(aPosition, 1.)).xy, 0., 1.);
  }`
const fragment = `
  in vec2 vTexCoord;
  uniform sampler2D uPattern;
  uniform sampler2D uShape;
  uniform vec2 uOffset;
  out vec4 finalColor;
  void main() {
    finalColor = texture(uPattern, mod(uOffset + vTexCoord, 1.)) * texture(uShape, vTexCoord);
  }`

/** A square in which one picture flows through the shape of another. Part of the agreed interface, not called yet. */
export class ScrollTextureNode extends NxNode {
  private readonly square = new RenderContainer((renderer) => this.draw(renderer as WebGLRenderer))
  private readonly geometry: Geometry
  private readonly state = State.for2d()
  private shader: Shader | undefined
  /** In widths of the picture. */
  readonly offset: Point = { x: 0, y: 0 }

  constructor(
    /** Paths of the moving picture and of the fixed shape. */
    private readonly paths: readonly [pattern: string, shape: string],
    size: number,
    /** In widths of the picture per second, to the right and upwards. */
    private readonly speed: Point = { x: 0, y: 0 },
  ) {
    super()
    this.setContentSize(size, size)
    const positions = [size, -size, 0, -size, size, 0, 0, 0]
    this.geometry = new Geometry({
      attributes: { aPosition: positions, aTexCoord: [0, 0, 1, 0, 0, 1, 1, 1] },
      topology: 'triangle-strip',
    })
    this.view.addChild(this.square)
    for (const path of paths) app.loadManager.loadImage(path, this.prepare, this)
    if (speed.x || speed.y) this.everyFrame(this.flow)
  }

  /** Only the renderer sees the square. */
  override get drawnChildren() {
    return []
  }

  private flow(seconds: number) {
    for (const axis of ['x', 'y'] as const) {
      const moved = this.offset[axis] + this.speed[axis] * seconds
      this.offset[axis] = Math.abs(moved) > 1 ? 0 : moved
    }
  }

  private prepare() {
    const [pattern, shape] = this.paths.map((path) => textureCache.get(path)?.source)
    if (!pattern || !shape) return
    const place = { value: new Matrix(), type: 'mat3x3<f32>' }
    const offset = { value: new Float32Array(2), type: 'vec2<f32>' }
    this.shader = Shader.from({
      gl: { vertex, fragment },
      resources: { uPattern: pattern, uShape: shape, flow: { uPlace: place, uOffset: offset } },
    })
  }

  private draw(renderer: WebGLRenderer) {
    const { shader, geometry, state, offset } = this
    if (!shader) return
    const { uniforms } = shader.resources.flow
    uniforms.uPlace = this.square.groupTransform
    uniforms.uOffset[0] = offset.x
    uniforms.uOffset[1] = offset.y
    shader.groups[100] = renderer.globalUniforms.bindGroup
    renderer.encoder.draw({ geometry, shader, state })
  }

  override dispose() {
    for (const path of this.paths) app.loadManager.removeQuote(path, this)
    this.shader?.destroy(true)
    this.geometry.destroy(true)
    super.dispose()
  }
}
