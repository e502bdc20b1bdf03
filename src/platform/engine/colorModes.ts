import {
  colorBitGl,
  compileHighShaderGlProgram,
  DefaultBatcher,
  generateTextureBatchBitGl,
  type Renderer,
  roundPixelsBitGl,
} from 'pixi.js'

/** How a node's own picture is colored. All modes share one shader, so they cost no extra draw calls. */
export const ColorMode = { normal: 0, gray: 1, flash: 2, highlight: 3 } as const
export type ColorMode = (typeof ColorMode)[keyof typeof ColorMode]

/** Encodes the mode for the shader, in unused bits of the batch's rounding flag. */
export const modeBits = (mode: ColorMode, light = 0) => (mode << 1) | (Math.round(light * 256) << 3)

const modes = {
  name: 'color-modes',
  vertex: {
    header: 'out vec2 vMode; out vec4 vOwn;',
    main: 'float word = floor(aTextureIdAndRound.x / 2.); vMode = vec2(mod(word, 4.), floor(word / 4.) / 256.); vOwn = aColor;',
    // PixiJS does not recognise the rounding flag when it is combined with a mode.
    end: 'if (mod(aTextureIdAndRound.x, 2.) > .5) gl_Position.xy = roundPixels(gl_Position.xy, uResolution);',
  },
  fragment: {
    header: 'in vec2 vMode; in vec4 vOwn;',
    end: `
      if (vMode.x > 2.5) finalColor = vec4((outColor.rgb + vOwn.rgb) * vOwn.a, outColor.a) * vMode.y * outColor.a;
      else if (vMode.x > 1.5) finalColor.rgb = mix(finalColor.rgb, vec3(finalColor.a), .6);
      else if (vMode.x > .5) finalColor.rgb = vec3(dot(finalColor.rgb, vec3(.299, .587, .114)));`,
  },
}

/** Call this before the first frame is drawn. */
export function installColorModes(renderer: Renderer) {
  const maxTextures = renderer.limits.maxBatchableTextures
  new DefaultBatcher({ maxTextures }).shader.glProgram = compileHighShaderGlProgram({
    name: 'batch-with-modes',
    bits: [colorBitGl, generateTextureBatchBitGl(maxTextures), roundPixelsBitGl, modes],
  })
}
