import { byte, int, short } from '../../core/kinds'
import { record } from '../../core/record'
import { CAREERSEXTYPE } from '../types/CareerSexType'
import { DIRECTTYPE } from '../types/DirectType'
import { NXFRAMELAYERTYPE } from '../types/NxFrameLayerType'
import { intRows, ints } from './textKinds'

const STOP_AT_LAST = 999

/** An animation of a figure: which pictures follow one another, and how long each is held. */
export class ActionTemplateInfo extends record({
  id: int,
  frameNumbers: ints,
  /** 0 loops, 999 stays on the last picture, all others play once. */
  time: int,
  /** Logic frames for each picture. */
  repeat: byte,
  /** Above 0: lasts so many logic frames, and no other action can take its place. */
  holdFrames: short,
  /** How the parts lie over one another, by picture; then the same for figures that face up. */
  layerIndexs: intRows,
}) {
  private shown: readonly number[] | undefined
  private distinct: readonly number[] | undefined

  /** A picture number for each logic frame. */
  get frames() {
    this.shown ??= repeatEach(this.frameNumbers, this.repeat)
    return this.shown
  }
  /** Each picture once. */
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

  /** The picture of a part of the figure, by the base name of its sheet. */
  getFrameName(index: number, facing: number, part: string, career: number | string) {
    const { bottomLeft, bottomRight } = DIRECTTYPE
    const group = facing === bottomLeft || facing === bottomRight ? 0 : 2
    return nameOf(part, group, (this.frames[index] ?? 0) + CAREERSEXTYPE.getActionStartIndex(career))
  }

  /** The order of the parts, from back to front; the usual one when there is none. */
  getFrameZIndexs(index: number, facing: number) {
    const number = this.frames[index]
    if (this.layerIndexs.length < 2 || number === undefined) return undefined
    const type = this.layerIndexs[DIRECTTYPE.isUpward(facing) ? 1 : 0]?.[this.pics.indexOf(number)]
    return type === undefined ? undefined : NXFRAMELAYERTYPE.getLayerIndexs(type)
  }
}

/** Apart from the getter, which would make room for the inner function whenever it is asked. */
const repeatEach = (numbers: readonly number[], times: number) =>
  numbers.flatMap((number) => Array<number>(Math.max(1, times)).fill(number))

const names = new Map<string, string[]>()

/** Asked for every figure on every frame, so each name is made once. */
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
