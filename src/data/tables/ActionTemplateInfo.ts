import { byte, int, short } from '../../core/kinds'
import { record } from '../../core/record'
import { CAREERSEXTYPE } from '../types/CareerSexType'
import { DIRECTTYPE } from '../types/DirectType'
import { NXFRAMELAYERTYPE } from '../types/NxFrameLayerType'
import { intRows, ints } from './textKinds'

const STOP_AT_LAST = 999

/** An animation of a figure: the sequence of its pictures and how long each is shown. */
export class ActionTemplateInfo extends record({
  id: int,
  frameNumbers: ints,
  /** 0 = loops, 999 = stops at the last picture, all others = plays once. */
  time: int,
  /** Logic frames for which each picture is shown. */
  repeat: byte,
  /** In logic frames. If above 0, the action lasts this long and no other action can replace it. */
  holdFrames: short,
  /**
   * The type of layer order for each picture, one of `NXFRAMELAYERTYPE`. The second row is for figures that face up.
   */
  layerIndexs: intRows,
}) {
  private shown: readonly number[] | undefined
  private distinct: readonly number[] | undefined

  /** The picture number of each logic frame. */
  get frames() {
    this.shown ??= repeatEach(this.frameNumbers, this.repeat)
    return this.shown
  }
  /** The picture numbers without repetitions. */
  get pics() {
    this.distinct ??= [...new Set(this.frameNumbers)]
    return this.distinct
  }
  get frameCount() {
    return this.frameNumbers.length
  }
  get totalFrames() {
    return this.frames.length
  }
  get isLoop() {
    return this.time === 0
  }
  get stopAtLast() {
    return this.time === STOP_AT_LAST
  }

  /** Returns the file name of a picture. `part` is the base name of the sprite sheet. */
  getFrameName(index: number, facing: number, part: string, career: number | string) {
    const { bottomLeft, bottomRight } = DIRECTTYPE
    const group = facing === bottomLeft || facing === bottomRight ? 0 : 2
    return nameOf(part, group, (this.frames[index] ?? 0) + CAREERSEXTYPE.getActionStartIndex(career))
  }

  /** Returns the layer of each part, 1 = at the back, or `undefined` for the default layers. */
  getFrameZIndexs(index: number, facing: number) {
    const number = this.frames[index]
    if (this.layerIndexs.length < 2 || number === undefined) return undefined
    const type = this.layerIndexs[DIRECTTYPE.isUpward(facing) ? 1 : 0]?.[this.pics.indexOf(number)]
    return type === undefined ? undefined : NXFRAMELAYERTYPE.getLayerIndexs(type)
  }
}

/** Outside the getter, which would otherwise allocate a closure on every call. */
const repeatEach = (numbers: readonly number[], times: number) =>
  numbers.flatMap((number) => Array<number>(Math.max(1, times)).fill(number))

const names = new Map<string, string[]>()

/** Caches the names, because every figure needs one in every frame. */
function nameOf(part: string, group: 0 | 2, number: number) {
  let known = names.get(part)
  if (!known) {
    known = []
    names.set(part, known)
  }
  const place = number * 2 + group / 2
  known[place] ??= `${part}_${group}${String(number).padStart(3, '0')}.png`
  return known[place]
}
