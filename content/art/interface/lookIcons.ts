import { COMMONSTATICTYPE } from '../../../src/data/types/CommonStaticType'
import type { Body } from '../../tables/figures'
import { effect } from '../effects/effects'
import { weaponOf } from '../figures/weapons'
import { type Ball, move, type Picture, turned } from '../picture'
import { drawerOf } from '../sheets'

const s = COMMONSTATICTYPE
const SIZE = 78
/** The picture in which a footprint is complete. */
const OPEN = 4
/** Things that people carry behind them. */
const behind: readonly number[] = [s.style_Cloak, s.style_Sword, s.style_Garniture]
/** People are shown from the waist up. */
const people: Record<number, Ball> = { [s.style_Fashion]: [0, -75, 50], [s.style_Partner]: [0, -66, 50] }
// biome-ignore format: a table
/** The place of things and animals in their drawings, and of people who are smaller or larger than others. */
const own: Record<string, Ball> = {
  凌霄: [0, -69, 57],
  白蜡枪: [12, -11, 41], 虎蹲炮: [8, -8, 34], 柘木弓: [-1, 2, 30], 沥泉: [14, -14, 45], 震天雷: [8, -7, 34], 落月: [-3, 3, 32],
  龙胆: [13, -13, 45], 红夷: [13, -12, 41], 追日: [-2, -1, 38], 霸王: [19, -18, 53], 神火飞鸦: [-6, -4, 52], 轩辕: [-2, 3, 43],
  青云披风: [-6, -32, 39], 流霞披风: [-10, -30, 42], 惊鸿披风: [-9, -27, 45], 踏浪披风: [-12, -29, 42],
  竹节剑匣: [-5, -54, 30], 乌木剑匣: [-6, -54, 29], 鎏金剑匣: [-7, -54, 41], 九剑剑匣: [-6, -84, 66],
  护心镜: [-6, -44, 27], 纸鸢: [-6, -48, 49], 琉璃翼: [-6, -70, 52], 画卷: [-8, -45, 29], 灯笼: [-6, -60, 64], 折扇: [-6, -72, 51],
  枣红马: [2, -37, 51], 九色鹿: [11, -48, 63], 斑斓虎: [-2, -37, 75], 云中鹤: [0, -50, 68], 踏焰驹: [2, -37, 51], 白额虎: [-2, -37, 75],
  灰驴: [3, -40, 55], 青牛: [13, -28, 64], 雪狼: [-4, -32, 70], 竹熊: [9, -30, 59], 酒葫芦: [7, -29, 56], 麒麟: [-5, -45, 68],
  云狮: [-3, -39, 90], 纸龙: [-12, -50, 111],
  步步生莲: [0, -2, 30], 踏火: [0, -8, 30], 点墨: [0, 0, 34],
  小黄: [0, -19, 38], 赤狐: [1, -18, 35], 玉兔: [3, -19, 29], 滚滚: [5, -15, 31],
  灵童: [0, -46, 46], 玉女: [0, -50, 46], 药婆: [3, -50, 46], 小乞儿: [0, -54, 46], 雪刃: [2, -67, 52], 墨客: [6, -69, 53], 铁汉: [5, -69, 53], 灯娘: [-6, -64, 52],
}

/** Divine weapons are shown alone. Only on the map are they held in hands. */
function drawn(style: number, drawing: Body | { effect: string }): Picture {
  if ('effect' in drawing) return effect(drawing.effect, OPEN)
  if (style === s.style_ShenBing && 'layer' in drawing && drawing.look.weapon)
    return { width: 0, height: 0, body: turned(-45, weaponOf(drawing.look.weapon).draw(0)) }
  return drawerOf(drawing)(behind.includes(style) ? 'back' : 'front', 'stand', 0)
}

/** The look itself, as large as a cell allows. */
export function lookIcon(style: number, name: string, drawing: Body | { effect: string }): Picture {
  const [x, y, radius] = own[name] ?? people[style] ?? [0, -60, 60]
  const { width, height, body } = drawn(style, drawing)
  const scale = SIZE / 2 / radius
  return {
    width: SIZE,
    height: SIZE,
    body: move((radius - width / 2 - x) * scale, (radius - height / 2 - y) * scale, body, scale),
  }
}
