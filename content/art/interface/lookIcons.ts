import { COMMONSTATICTYPE } from '../../../src/data/types/CommonStaticType'
import type { Body } from '../../tables/figures'
import type { View } from '../figures/pose'
import { type Ball, move, type Picture } from '../picture'
import { drawerOf } from '../sheets'

const s = COMMONSTATICTYPE
const SIZE = 78
/** What of a figure the icon shows, and from which side. */
const usual: Record<number, [view: View, place: Ball]> = {
  [s.style_Fashion]: ['front', [0, -75, 49]],
  [s.style_ShenBing]: ['front', [6, -42, 47]],
  [s.style_Cloak]: ['back', [-9, -31, 43]],
  [s.style_Sword]: ['back', [-6, -54, 42]],
  [s.style_Garniture]: ['back', [-6, -68, 51]],
  [s.style_Horse]: ['front', [0, -38, 66]],
  [s.style_Partner]: ['front', [0, -66, 50]],
  [s.style_Dog]: ['front', [2, -24, 40]],
}
// biome-ignore format: a table
/** Those that are smaller or larger than others of their kind. */
const own: Record<string, Ball> = {
  九剑剑匣: [-6, -84, 64], 护心镜: [-6, -44, 32], 纸鸢: [-6, -49, 49], 画卷: [-7, -45, 34], 灯笼: [-6, -62, 59],
  枣红马: [2, -37, 51], 踏焰驹: [2, -37, 51], 九色鹿: [11, -48, 61], 斑斓虎: [-2, -36, 72], 白额虎: [-2, -36, 72],
  灰驴: [3, -40, 55], 青牛: [13, -28, 63], 竹熊: [8, -31, 58], 酒葫芦: [7, -30, 55], 云狮: [-2, -40, 85], 纸龙: [-12, -50, 106],
  灵童: [0, -46, 46], 玉女: [0, -50, 46], 药婆: [3, -50, 46], 小乞儿: [0, -54, 46],
}

/** The look itself, as large as a cell allows. */
export function lookIcon(style: number, name: string, drawing: Body): Picture {
  const [view, place] = usual[style] ?? ['front', [0, -60, 60]]
  const [x, y, radius] = own[name] ?? place
  const { width, height, body } = drawerOf(drawing)(view, 'stand', 0)
  const scale = SIZE / 2 / radius
  return {
    width: SIZE,
    height: SIZE,
    body: move((radius - width / 2 - x) * scale, (radius - height / 2 - y) * scale, body, scale),
  }
}
