import { lettering } from '../lettering'
import { color } from '../palette'
import { across, down, move, type Picture, rect, rim } from '../picture'
import type { Drawn } from './drawn'
import { type Draw, sized } from './goods/kit'
import { frames, picture, sceneFrame, shine, stage } from './parts'
import type { Mood } from './scenery'
import { investment, openChest, pile } from './signs/riches'
import { slab, view } from './stages'

const { gold, goldLight } = color

/** Something precious that floats over a stone. */
const treasure = (sign: Draw, size: number) =>
  slab(size * 1.5) + move(0, -size * 0.62, shine(size * 0.9) + sized(sign, size * 0.94))

/** A name on a band, with what grows above or below it. */
function plan(mood: Mood, name: string, promise: string, growth: string): Picture {
  const [width, height] = [473, 534]
  const middle = width / 2
  return picture(
    width,
    height,
    view(`invest ${mood}`, mood, width, height, middle, 96, 92).body +
      rect(0, 190, width, height - 190, 0, down('#1d141100', '#1d1411a0', '#1d1411b8', '#1d1411b8', '#1d1411b8')) +
      growth +
      rect(0, 188, width, 52, 0, across('#1d141100', '#1d1411c8', '#1d1411c8', '#1d141100')) +
      lettering(middle, 214, name, 42, down('#ffffff', goldLight, '#eab866'), '#8a2a1c') +
      lettering(middle, 266, promise, 24, '#f6dfa4', '#3a211a') +
      sceneFrame(width, height),
  )
}

/** A chest that fills with each recharge, under a banner. */
function week(width: number, height: number): Picture {
  const middle = width / 2
  return picture(
    width,
    height,
    view('recharge week', 'dusk', width, height, middle, 300, 96).body +
      rect(middle - 42, 0, 84, 252, 0, down('#b8392c', '#8f2a24'), rim(gold, 2)) +
      lettering(middle, 126, '新服累充', 52, goldLight, '#5a1a12', true) +
      move(middle, 400, treasure(openChest, 132)) +
      rect(3, 436, width - 6, 95, 0, '#1d1411a8') +
      sceneFrame(width, height),
  )
}

/** Shows the growing investment where other offers show a person. */
const praise = (width: number, height: number) =>
  picture(width, height, stage('activityAlertPanelBg3', width, height).body + move(220, 336, treasure(investment, 176)))

/** A strip for the price and the button. */
const strip = (width: number, height: number) =>
  picture(width, height, frames(width, height, [0.75, 5, '#e3c68c66', rim('#cfb07c', 1.5)]))

/** Pictures by file name, without ".png". */
export const investmentPictures: Drawn[] = [
  ['pay/leiChongBg', () => week(218, 534)],
  ['pay/ybInvestBg0', () => plan('dawn', '元宝投资', '步步高升，连本带利', move(236.5, 158, treasure(pile, 124)))],
  ['pay/ybInvestBg1', () => strip(477, 84)],
  [
    'pay/monthInvestBg0',
    () => plan('night', '月卡投资', '投资一次，日日有收成', move(236.5, 428, treasure(investment, 132))),
  ],
  ['pay/monthInvestBg1', () => strip(477, 84)],
  ['activityAlertPanelBg3', () => praise(760, 460)],
]
