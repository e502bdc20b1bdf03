import { app } from '../../core/app'
import { ReleaseType } from '../../core/loading/ReleaseType'

const faceCodes =
  'aa ab ac ad ae af ag ah ai aj ak al am an ao ap aq ar as at au av aw ax ay az ba bb bc bd be bf bg bh bi'.split(' ')

export const COMMONSTATICTYPE = {
  // Text
  TOUCH_DOUBLECLICK: 9,
  /** Aligned left or at the top. */
  alignStart: 0,
  alignCenter: 1,
  /** Links such as {9$902$…}, which run a trigger when tapped. */
  triggerPattern: /\{\d+\$.*?\}/s,
  /** Colored text such as [0xff7200]…[-]. */
  colorPattern: /\[0x\w{6}\].*?\[-\]/s,
  facePattern: /#[a-z]{2}/,
  lineBreak: '\n',
  /** In the order of the face pictures. */
  faceCodeList: faceCodes,

  // When a loaded resource is released
  releaseNever: ReleaseType.never,
  releaseAtOnce: ReleaseType.atOnce,
  releaseDelayed: ReleaseType.delayed,
  /** Like `releaseDelayed`, for figures and effects in windows. */
  releasePanel: 4,

  // Scene objects
  soType_role: 1,
  soType_npc: 3,
  soType_pet: 4,
  soType_portal: 5,
  soType_collect: 6,
  soType_monster: 8,
  soType_follower: 10,
  /** Exists only on this client, for cut-scenes. */
  soType_clientMonster: 100,
  soType_dog: 101,

  // Task states
  taskDoing: 10003,
  taskCanSubmit: 10004,

  // Damage numbers
  hitNormal: 1,
  hitMiss: 2,
  hitCrit: 4,

  // Style types: indexes in a figure's style list, and the upgrade systems that change the styles
  style_Body: 0,
  style_Fashion: 1,
  /** The divine weapon. */
  style_ShenBing: 2,
  style_Horse: 3,
  style_Cloak: 4,
  /** The sword sheath. */
  style_Sword: 5,
  style_Footprint: 6,
  /** The back ornament. */
  style_Garniture: 7,
  style_Partner: 10,
  /** A type of skill, not a style. */
  PARTNER_SKILL: 14,
  style_Dog: 15,
  /** The figure into which a buff changes the role. */
  style_BuffChange: 20,
  /** The dragon patterns. They can only be unlocked. */
  style_longwen: 50,
  /** 1 while riding. */
  style_RideState: 100,

  /** The scale of a skill's name in each frame. The name disappears after the last one. */
  get skillNameScaleList() {
    return app.ticker.framesPerSecond >= 40 ? scalesAtFullRate : scalesAtHalfRate
  },

  /** Whether a new look of this kind is presented as a large figure. */
  hasBigShowFigure(style: number) {
    const { style_ShenBing, style_Cloak, style_Sword, style_Garniture } = this
    return style === style_ShenBing || style === style_Cloak || style === style_Sword || style === style_Garniture
  },

  /** Returns the quality whose color is used for an equipment stage. */
  getQualityByStage(stage: number) {
    if (stage <= 1 || stage > 23) return 2
    if (stage <= 3) return stage + 1
    return stage <= 13 ? 5 : 6
  },
} as const

const scalesAtFullRate = repeat([6, 6], [4, 5], [3, 4], [2, 3], [1, 2], [48, 1])
const scalesAtHalfRate = repeat([3, 6], [2, 5], [1, 4], [1, 3], [1, 2], [25, 1])

function repeat(...runs: [times: number, scale: number][]) {
  return runs.flatMap(([times, scale]) => Array<number>(times).fill(scale))
}
