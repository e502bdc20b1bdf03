import { creatures } from '../creatures/creatures'
import { figureBox } from '../figures/figure'
import { type WeaponName, weapons } from '../figures/weapons'
import { lettering } from '../lettering'
import { color } from '../palette'
import {
  across,
  around,
  brush,
  d,
  dot,
  down,
  each,
  lit,
  move,
  oval,
  type Picture,
  rect,
  rim,
  times,
  turned,
  wash,
} from '../picture'
import type { Drawn } from './drawn'
import { portraits } from './heads'
import { frames, picture, round, sceneFrame } from './parts'
import { shoulders } from './portrait'
import { bough, clouds, type Mood, moods, pavilion, pine } from './scenery'
import { backdrop } from './title'

const { gold, goldDeep, goldLight, lacquer, lacquerDeep } = color

/** A round stone to stand on. */
export const slab = (width: number) =>
  oval(0, 16, width * 0.54, width * 0.15, around('#1d141160', '#1d141130', '#1d141100')) +
  wash(
    `M${-width / 2} 0v12A${width / 2} ${width * 0.13} 0 0 0 ${width / 2} 12V0z`,
    across('#8f8a7c', '#c9c2ae', '#8f8a7c'),
    rim('#5f5a50', 1.4),
  ) +
  oval(0, 0, width / 2, width * 0.13, around('#f4eedc', '#e2dac4', '#c6bda5'), rim('#6f695c', 1.4)) +
  oval(0, 0, width * 0.41, width * 0.1, 'none', rim('#a59b82', 1.4))

/** A place for a figure, which stands on a round stone before the moon. */
export function stand(seed: string, mood: Mood, width: number, height: number, x = width / 2, foot = height * 0.74) {
  const { mist, sky } = moods[mood]
  const size = Math.min(width, height) * 0.36
  return picture(
    width,
    height,
    backdrop(seed, mood, width, height, height * 0.86, { x, y: foot - size * 1.06 }, size) +
      rect(0, 0, width, height, 0, down(`${sky[0]}00`, `${mist}50`, `${mist}e0`)) +
      clouds(seed, width, foot - 10, height * 0.2, mist, 7) +
      move(x, foot, slab(width * 0.5)) +
      rect(0, height * 0.86, width, height * 0.14, 0, down('#1d141100', '#1d141148')) +
      sceneFrame(width, height),
  )
}

/** A place without anybody, darker towards its foot. */
export function view(seed: string, mood: Mood, width: number, height: number, x: number, y: number, size: number) {
  const { mist } = moods[mood]
  return picture(
    width,
    height,
    backdrop(seed, mood, width, height * 1.3, height * 1.12, { x, y }, size) +
      rect(0, height * 0.5, width, height * 0.5, 0, down(`${mist}00`, `${mist}a0`)) +
      clouds(seed, width, height * 0.7, height * 0.3, mist, 9) +
      rect(0, height / 2, width, height / 2, 0, down('#1d141100', '#1d141180')) +
      sceneFrame(width, height),
  )
}
/** A trial and its guard. By default, he leaves room for notes on the right. */
export function trial(seed: string, mood: Mood, guard: string, x = 330) {
  const [width, height] = [984, 544]
  const { body, ...box } = creatures[guard]?.('front', 'stand', 0) ?? { ...figureBox, body: '' }
  const size = 2.2 * Math.sqrt(figureBox.width / box.width)
  const foot = 396
  return picture(
    width,
    height,
    backdrop(seed, mood, width, height * 1.2, height, { x, y: 216 }, 150) +
      clouds(seed, width, 300, 120, moods[mood].mist, 9) +
      wash(
        `M0 ${foot + 30}Q180 ${foot - 26} 400 ${foot - 14}T${width} ${foot + 26}V${height}H0z`,
        lit(moods[mood].rock, 0.3, 0.3),
      ) +
      oval(x, foot, 120, 22, around('#1d141170', '#1d141100')) +
      move(x - (box.width / 2) * size, foot - (box.height / 2) * size, body, size) +
      sceneFrame(width, height),
  )
}

/** Cloth over a stall, with scallops. */
const awning = (width: number, height: number) =>
  times(7, (i) => {
    const part = width / 7
    return wash(
      d`M${i * part} 0V${height}a${part / 2} ${part / 2.4} 0 0 0 ${part} 0V0z`,
      i % 2 ? down('#f6e6c4', '#e3c996') : down('#b8392c', '#d4553f'),
      rim(lacquerDeep, 1.4),
    )
  })
/** Evening over the hills, with blossoms in both upper corners. */
function festival(width: number, height: number, sun = 284) {
  const branch = move(width + 24, 16, bough('festival', '#f6c9c4', '#d9656a'), 0.78)
  return picture(
    width,
    height,
    view('festival', 'dusk', width, height, width / 2, 331, sun).body +
      branch +
      move(width, 0, branch, -1, 1) +
      sceneFrame(width, height),
  )
}
/** The same evening, with two people who show their gifts on either side of a sheet. */
function reception(width: number, height: number) {
  const place = (x: number) => dot(x, 250, 190, around('#fff3c0b0', '#ffe08a50', '#ffd45200')) + move(x, 385, slab(250))
  return picture(
    width,
    height,
    festival(width, height, 330).body +
      place(231) +
      place(962) +
      clouds('reception', width, 410, 110, '#f6cfa4', 12) +
      sceneFrame(width, height),
  )
}
/** A person who holds out a weapon, before a sun of this size. */
const exhibit = (seed: string, width: number, height: number, x: number, foot: number, size: number) =>
  picture(
    width,
    height,
    view(seed, 'dusk', width, height, x, foot - size, size).body +
      move(x, foot, slab(size * 1.7)) +
      sceneFrame(width, height),
  )
/** The meeting place of a guild: a hall on a hill, between its colors. */
function guildHall(width: number, height: number) {
  const middle = width / 2
  const foot = height * 0.58
  const { rock } = moods.dawn
  const colors = (x: number) =>
    brush(`M${x} ${foot + 16}V${foot - 176}`, lacquer, 5) +
    dot(x, foot - 180, 6, gold, rim(lacquerDeep, 1.4)) +
    wash(d`M${x - 19} ${foot - 166}h38v96l-19-14-19 14z`, down('#c8453a', '#8f2a24'), rim(lacquerDeep, 1.6)) +
    lettering(x, foot - 130, '帮', 26, goldLight)
  return picture(
    width,
    height,
    backdrop('guild', 'dawn', width, height, foot + 60, { x: middle, y: foot - 130 }, 118) +
      wash(
        d`M0 ${foot + 44}Q${middle / 2} ${foot + 2} ${middle} ${foot + 2}T${width} ${foot + 44}V${height}H0z`,
        lit(rock, 0.35, 0.1),
      ) +
      move(middle, foot, pavilion('#4f6f78', '#a5432f'), 1.08) +
      colors(middle - 136) +
      colors(middle + 136) +
      sceneFrame(width, height),
  )
}
/** The arena of the guilds, with a sheet for the fights. */
function arena(width: number, height: number) {
  const sheet = [width - 24, 300] as const
  return picture(
    width,
    height,
    view('contest', 'dusk', width, height, width / 2, 230, 120).body +
      move(12, 63, frames(...sheet, [1, 6, '#fdf6e6', rim(goldDeep, 1.6)], [4, 4, 'none', rim(gold, 1, 0.7)])),
  )
}
/** Paper for a story, with a teahouse in thin colors at its foot. */
export const page = (width: number, height: number) =>
  picture(
    width,
    height,
    rect(0, 0, width, height, 0, '#f9f0dd') +
      `<g opacity=".5">${backdrop('page', 'day', width, height * 1.2, height, { x: width * 0.3, y: height * 0.66 }, 34)}` +
      `${move(width * 0.7, height - 26, pavilion('#5f7880', '#a4543f'), 0.5)}${move(width * 0.22, height - 10, pine('#5f7260'), 0.5)}` +
      `${wash(`M0 ${height - 26}q${width / 2}-20 ${width} 6V${height}H0z`, '#8fa07c')}</g>` +
      rect(0, 0, width, height, 0, down('#f9f0dd', '#f9f0dd', '#f9f0ddd0', '#f9f0dd30', '#f9f0dd00')) +
      frames(width, height, [0.75, 0, 'none', rim('#cfb07c', 1.5)]),
  )
/** A shopkeeper behind the counter. */
function keeper(width: number, height: number): Picture {
  const person = portraits.hostess
  const top = height - 112
  const lamp = (x: number) =>
    brush(`M${x} 0V118`, lacquer, 2) +
    dot(x, 138, 70, around('#ffd98a90', '#ffc06a30', '#ffc06a00')) +
    oval(x, 138, 21, 24, around('#fff0b8', '#f0803a', '#c63a2c'), rim(lacquerDeep, 1.6)) +
    rect(x - 11, 111, 22, 6, 2, gold, rim(lacquerDeep, 1.2)) +
    rect(x - 11, 159, 22, 6, 2, gold, rim(lacquerDeep, 1.2))
  const room =
    rect(0, 0, width, height, 0, down('#7d4a38', '#b27a52', '#d9a870')) +
    each([224, 330], (y) => rect(0, y, width, 9, 0, down('#6a4030', '#4a2f28'))) +
    times(10, (i) => {
      const [x, y] = [18 + (i % 5) * 62, i < 5 ? 224 : 330]
      return i % 5 === 2
        ? ''
        : wash(
            `M${x - 13} ${y}q-9-22 6-36v-9h14v9q15 14 6 36z`,
            lit(['#5f9b86', '#c9a25a', '#4a6d92', '#a5432f'][i % 4] ?? gold, 0.2, 0.2),
            rim(lacquerDeep, 1.6),
          )
    })
  const counter =
    rect(0, top, width, 112, 0, down('#8a5a40', '#4a2f28')) +
    rect(0, top, width, 15, 0, down('#d9a870', '#a06b3f'), rim(lacquerDeep, 1.6))
  return picture(
    width,
    height,
    room +
      move(width / 2 - 4, top - 176, shoulders(person, person.robe, person.trim), 1.22) +
      lamp(38) +
      lamp(width - 38) +
      awning(width, 62) +
      counter +
      sceneFrame(width, height),
  )
}

/**
 * Seven days around a hub; each sign stands upright when its day is at the top. The empty margin keeps the edge smooth
 * while the wheel turns.
 */
const week = (size: number) =>
  round(
    size,
    dot(0, 0, size / 2 - 3, down('#7a5042', '#3b241c'), rim(lacquerDeep, 2)) +
      dot(0, 0, size / 2 - 7, 'none', rim(gold, 2)) +
      dot(0, 0, size / 2 - 14, around('#fffaf0', '#fbf0d6', '#ecd5a4'), rim(goldDeep, 2)) +
      each([...'一二三四五六日'], (sign, i) =>
        turned(
          (-i * 360) / 7,
          dot(0, -198, 56, around('#e8cf9c', '#dcbc7e'), rim(goldDeep, 1.6)) +
            lettering(0, -121, sign, 28, '#8f4a34') +
            turned(
              180 / 7,
              wash('M0-252 7-243 0-234-7-243z', gold, rim(goldDeep, 1.2)) + brush('M0-220V-108', '#cfa252', 1.6, 0.7),
            ),
        ),
      ) +
      dot(0, 0, 94, down('#7a5042', '#4a2f28'), rim(lacquerDeep, 2)) +
      dot(0, 0, 88, around('#fff3c0', '#f2c860', '#d08f34'), rim(goldLight, 2)),
  )

/** The way of the balls round a divine weapon, through their places in its window. */
const orbit =
  'M305 370C228 370 152 372 146 316C140 276 136 262 140 236C143 204 148 176 165 149C183 121 213 101 250 94' +
  'C288 88 325 88 363 94C400 101 428 121 445 149C462 176 469 204 472 236C476 262 470 276 464 316C458 372 382 370 305 370z'
/** Where a divine weapon floats before the moon, until the next ball lights up. */
const tempering = (width: number, height: number) =>
  picture(
    width,
    height,
    view('tempering', 'night', width, height, 305, 226, 118).body +
      brush(orbit, '#1d1411', 12, 0.35) +
      brush(orbit, gold, 2.4, 0.75) +
      rect(3, height - 128, width - 6, 125, 0, down('#1d141100', '#1d1411a0')),
  )
/** A weapon as large as a hero's own, from the lower left to the upper right. */
const floating = (weapon: WeaponName, middle: number, size: number) =>
  round(260, turned(-48, move(-middle * size, 0, weapons[weapon].draw(0), size)))

/** Three stones for what is most precious, over the room for the rest. */
const treasury = (seed: string, mood: Mood) => {
  const [width, height] = [738, 544]
  const place = (x: number, y: number) =>
    dot(x, y - 66, 110, around('#ffe08a90', '#ffc24a38', '#ffc24a00')) + move(x, y, slab(150))
  return picture(
    width,
    height,
    view(seed, mood, width, height, width / 2, 128, 112).body +
      place(218, 190) +
      place(520, 190) +
      place(369, 158) +
      rect(3, 232, width - 6, height - 235, 0, down('#1d141100', '#1d141190', '#1d1411b0')) +
      sceneFrame(width, height),
  )
}

/** Scenes inside windows, without ".png". */
export const stages: Drawn[] = [
  ['shenBingBack', () => tempering(608, 603)],
  ['shenBingWeapon1', () => floating('dragonSpear', 20, 2.2)],
  ['shenBingWeapon2', () => floating('redCannon', 12, 2.6)],
  ['shenBingWeapon3', () => floating('dragonBow', 8, 2.2)],
  ['warSportsBack', () => view('champions', 'dawn', 490, 603, 245, 190, 178)],
  ['equip_role_back', () => stand('role', 'day', 490, 603)],
  ['ui_sceneryBg1', () => stand('looks', 'day', 464, 603)],
  ['ui_developBg', () => stand('growth', 'day', 598, 603)],
  ['petOutPic/petPanelBg', () => stand('pet', 'day', 240, 380, 120, 270)],
  ['horseAdvancedBg', () => stand('mount', 'day', 490, 603)],
  ['war2v2Back', () => view('pairs', 'dawn', 460, 603, 230, 214, 132)],
  ['manArena/bgBack', () => view('arena', 'dusk', 376, 603, 188, 218, 132)],
  ['jysg/jysgBg', () => view('nine suns', 'dusk', 236, 544, 118, 198, 150)],
  ['jpxbBg', () => treasury('hoard', 'dusk')],
  ['jpxbBg1', () => treasury('dragon pool', 'night')],
  ['weaponBack', () => view('anvil', 'night', 637, 340, 318, 178, 128)],
  // A strip with the gains covers its right side.
  ['weaponSuitScene', () => view('anvil', 'night', 637, 340, 179, 170, 128)],
  ['weaponStoneBack', () => view('anvil', 'night', 637, 603, 315, 209, 150)],
  ['ui_strengthenBg1', () => view('hearth', 'night', 490, 603, 245, 214, 150)],
  ['composeBg1', () => view('cauldron', 'dusk', 722, 416, 361, 110, 128)],
  ['composeBg2', () => view('smithy', 'night', 722, 416, 361, 110, 128)],
  ['club/clubImg1', () => guildHall(490, 544)],
  ['club/clubActivityImg8', () => arena(984, 544)],
  ['club/clubActivityImg9', () => stand('contest', 'dusk', 586, 603, 226, 406)],
  ['club/clubGongfaBack', () => view('guild skill', 'dusk', 697, 340, 348.5, 193, 128)],
  ['shop/head/1', () => keeper(289, 603)],
  ['welfare/signTurntableBg', () => week(556)],
  ['firstCharge/actLuckyRechargeBg', () => reception(1192, 560)],
  ['firstCharge/actLuckyRechargeViewBg', () => exhibit('invitation', 480, 300, 150, 214, 98)],
  ['everyDayCharge/actMRLCBg', () => exhibit('every day', 1184, 620, 770, 482, 160)],
  ['welfare/welfareEveryDayBg1', () => festival(637, 603)],
  ['welfare/welfareEveryDayBg2', () => page(331, 361)],
]
