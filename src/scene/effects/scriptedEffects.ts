import type { ParticleEffectInfo } from '../../data/effects/ParticleEffectList'
import { ParticleEffect1174 } from './ParticleEffect1174'
import { ParticleEffect1203 } from './ParticleEffect1203'
import { ParticleEffect1401 } from './ParticleEffect1401'
import { ParticleEffect1501 } from './ParticleEffect1501'
import { ParticleEffect2202 } from './ParticleEffect2202'
import { ParticleEffect2302 } from './ParticleEffect2302'
import { ParticleEffect2501 } from './ParticleEffect2501'
import { ParticleEffectNew1000 } from './ParticleEffectNew1000'
import { ParticleEffectNew1001 } from './ParticleEffectNew1001'
import { ParticleEffectNew1002 } from './ParticleEffectNew1002'
import { ParticleEffectNew2000 } from './ParticleEffectNew2000'
import { ParticleEffectNew2001 } from './ParticleEffectNew2001'
import { ParticleEffectNew2002 } from './ParticleEffectNew2002'
import { ParticleEffectNew3000 } from './ParticleEffectNew3000'
import { ParticleEffectNew3001 } from './ParticleEffectNew3001'
import { ParticleEffectNew3002 } from './ParticleEffectNew3002'
import { ParticleEffectNew5000 } from './ParticleEffectNew5000'
import { ParticleEffectNew6000 } from './ParticleEffectNew6000'

/** By the id that skills use. */
export const scriptedEffects: Record<number, ParticleEffectInfo> = {
  // The spear: in a line, in a fan, around
  1000: { cls: ParticleEffectNew1000, duration: 1.5, setRotate: true },
  1001: { cls: ParticleEffectNew1001, duration: 1.2, needDir: true },
  1002: { cls: ParticleEffectNew1002, duration: 1.5, needBottomContainer: true },
  // The cannon
  2000: { cls: ParticleEffectNew2000, duration: 1.5, setRotate: true, needDir: true },
  2001: { cls: ParticleEffectNew2001, duration: 2, needDir: true },
  2002: { cls: ParticleEffectNew2002, duration: 1.5, setAngle: true },
  // The bow
  3000: { cls: ParticleEffectNew3000, duration: 1.4, setAngle: true },
  3001: { cls: ParticleEffectNew3001, duration: 1.3, setAngle: true },
  3002: { cls: ParticleEffectNew3002, duration: 1.7 },
  // Others
  1174: { cls: ParticleEffect1174, duration: 2.5 },
  1203: { cls: ParticleEffect1203, duration: 2.5, setAngle: true },
  1401: { cls: ParticleEffect1401, duration: 3.5 },
  2202: { cls: ParticleEffect2202, duration: 3.5, setAngle: true },
  2302: { cls: ParticleEffect2302, duration: 2.5 },
  6000: { cls: ParticleEffectNew6000, duration: 0.16, setRotate: true },
  // Over the whole screen
  1501: { cls: ParticleEffect1501, duration: 3.5, screenLayer: true },
  2501: { cls: ParticleEffect2501, duration: 3.5, screenLayer: true },
  5000: { cls: ParticleEffectNew5000, duration: 3, screenLayer: true },
}
