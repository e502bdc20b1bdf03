import { ShaderBaseSprite } from './ShaderBaseSprite'

const PORTRAIT = 'mianHeadView/halfCareer1.png'
export const LANDSCAPE = 'activityAlertPanelBg1.png'

/** Glowing rock. */
export class RongYan1 extends ShaderBaseSprite {
  constructor() {
    super(
      PORTRAIT,
      `vec4 effect(vec2 uv) {
        vec4 own = picture(uv + vec2(sin(uv.y * 20. + uTime * 2.), cos(uv.x * 16. + uTime)) * .008);
        float heat = .5 + .5 * sin(uv.x * 9. + uTime + 3. * sin(uv.y * 7. - uTime));
        return vec4(mix(own.rgb, vec3(1., .35 + .4 * heat, .05) * own.a, .25 + .4 * heat), own.a);
      }`,
    )
  }
}

/** A light that sweeps over the picture, with a delay for each further one. */
export class LiuGuang extends ShaderBaseSprite {
  constructor(index: number) {
    super(
      PORTRAIT,
      `vec4 effect(vec2 uv) {
        vec4 own = picture(uv);
        float band = fract(uTime * .5 - ${(index / 3).toFixed(2)}) * 3. - uv.x - uv.y;
        return vec4(own.rgb + vec3(1., .95, .7) * own.a * smoothstep(.2, 0., abs(band)), own.a);
      }`,
    )
  }
}

export class HightLight extends ShaderBaseSprite {
  constructor() {
    super(
      PORTRAIT,
      'vec4 effect(vec2 uv) { vec4 own = picture(uv); return vec4(min(own.rgb * 1.4, vec3(own.a)), own.a); }',
    )
  }
}

/** An outline around everything that is not transparent. */
export class MiaoBian extends ShaderBaseSprite {
  constructor() {
    super(
      PORTRAIT,
      `vec4 effect(vec2 uv) {
        vec4 own = picture(uv);
        float around = 0.;
        for (int i = 0; i < 12; i++) {
          float angle = float(i) * .5236;
          around = max(around, picture(uv + vec2(cos(angle), sin(angle)) * 4. / uSize).a);
        }
        return own + vec4(1., .8, .3, 1.) * around * (1. - own.a);
      }`,
    )
  }
}

/** Rings that move outwards. */
export class Ripple extends ShaderBaseSprite {
  constructor() {
    super(
      LANDSCAPE,
      `const float waveWidth = 1.8, waveDistance = .95, distanceFactor = 30., timeFactor = -30., totalFactor = 1.;
      vec4 effect(vec2 uv) {
        vec2 way = vec2(.5) - uv;
        way.x *= uSize.x / uSize.y;
        float distance = length(way);
        float wave = sin(distance * distanceFactor + uTime * timeFactor) * totalFactor * .01;
        float strength = clamp(waveWidth - abs(waveDistance - distance), 0., 1.);
        return picture(uv + way / max(distance, .0001) * wave * strength);
      }`,
    )
  }
}

/** The picture as a reflection in water. */
export class Water extends ShaderBaseSprite {
  constructor() {
    super(LANDSCAPE, 'vec4 effect(vec2 uv) { return picture(uv + vec2(sin(uv.y * 40. + uTime * 3.), 0.) * .006); }')
  }
}

/** Rotates the colors around the gray axis, in degrees. */
export class HueSprite extends ShaderBaseSprite {
  constructor(hue: number) {
    super(
      LANDSCAPE,
      `vec4 effect(vec2 uv) {
        vec4 own = picture(uv);
        const vec3 gray = vec3(.57735);
        float angle = radians(${hue.toFixed(1)});
        vec3 turned = own.rgb * cos(angle) + cross(gray, own.rgb) * sin(angle) + gray * dot(gray, own.rgb) * (1. - cos(angle));
        return vec4(turned, own.a);
      }`,
    )
  }
}

/** Scrolls through the picture endlessly. */
export class LiuYan extends ShaderBaseSprite {
  constructor() {
    super(PORTRAIT, 'vec4 effect(vec2 uv) { return picture(fract(uv + vec2(0., uTime * .15))); }')
  }
}
