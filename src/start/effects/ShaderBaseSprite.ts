import { defaultFilterVert, Filter, GlProgram } from 'pixi.js'
import { MS } from '../../core/utils/times'
import { platform } from '../../platform/Platform'
import { NxSprite } from '../../ui/display/NxSprite'

/** Values for all effects: position in the picture from 0 to 1, the picture, its size and the time. */
const head = `
  in vec2 vTextureCoord;
  out vec4 finalColor;
  uniform sampler2D uTexture;
  uniform highp vec4 uInputSize;
  uniform highp vec4 uOutputFrame;
  uniform vec2 uSize;
  uniform float uTime;
  vec4 picture(vec2 uv) { return texture(uTexture, clamp(uv, 0., 1.) * uOutputFrame.zw * uInputSize.zw); }
`
const body = `
  void main() { finalColor = effect(vTextureCoord * uInputSize.xy / uOutputFrame.zw); }
`

/** A picture with its own shader. Only works for developers, because the page loads no filters otherwise. */
export class ShaderBaseSprite extends NxSprite {
  private filter: Filter | undefined

  /** The shader defines `vec4 effect(vec2 uv)`. */
  constructor(pictureName: string, program: string) {
    super()
    this.loadOutPic(pictureName, () => this.createShader(program))
  }

  protected createShader(program: string) {
    const size = { value: new Float32Array([this.width, this.height]), type: 'vec2<f32>' } as const
    this.filter = new Filter({
      glProgram: GlProgram.from({ vertex: defaultFilterVert, fragment: head + program + body, name: 'sample' }),
      resources: { values: { uSize: size, uTime: { value: 0, type: 'f32' } } },
    })
    this.view.filters = [this.filter]
    this.everyPicture(this.setTime)
  }
  private setTime() {
    const { values } = this.filter?.resources ?? {}
    if (values) values.uniforms.uTime = (platform.clock.elapsed() / MS.second) % 1000
  }

  /** Samples are not returned to the pool, because other sprites must not get their shader. */
  override dispose() {
    this.view.filters = []
    this.clearOutPic()
    this.destroy()
  }
}
