import { lettering } from '../lettering'
import { color, lighter } from '../palette'
import {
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
  place,
  rect,
  rim,
  shape,
  wash,
} from '../picture'
import { type Drawn, numbered } from './drawn'
import { present } from './goods/boxes'
import { good } from './goods/drawnGoods'
import { type Draw, gold as gilt, sized } from './goods/kit'
import { frames, picture, round, shine, tag } from './parts'
import { bough, type Mood } from './scenery'
import { openChest, pile } from './signs/riches'
import { slab, view } from './stages'

const { gold, goldDeep, goldLight, indigo, jade, lacquer, lacquerDeep, plum, vermilion } = color

/** A tripod for incense, with what is prayed for above its smoke. */
const altar = (base: string, wish: Draw) =>
  slab(300) +
  shape('M-62-18-74 12h18l10-26zM62-18 74 12H56L46-14z', lit(base, 0.1, 0.35), base) +
  shape('M-88-92Q-92-8 0-8T88-92z', lit(base, 0.35, 0.3), base) +
  shape('M-98-110H98v18H-98z', lit(base, 0.5, 0.1), base) +
  shape('M-92-110v-30h16v30zM92-110v-30H76v30z', lit(base, 0.4, 0.2), base) +
  brush('M-60-70Q0-44 60-70', lighter(base, 0.6), 3, 0.8) +
  dot(0, -44, 13, lit(jade, 0.4, 0.2), rim(goldLight, 2)) +
  each(
    [-30, 0, 30],
    (x) => brush(d`M${x}-112v-34`, '#8a4a30', 4) + dot(x, -148, 4, '#ffb347') + dot(x, -148, 11, '#ffb34750'),
  ) +
  brush('M-30-158q-16-18 0-36t0-38M0-158q14-20 0-40M30-158q16-18 0-36t0-38', '#ffffff', 5, 0.35) +
  move(0, -262, shine(120) + sized(wish, 112))

const experience = () => good(140100)
/** Two places to pray, side by side. */
function altars(width: number, height: number): Picture {
  const half = (width - 16) / 2
  const side = (mood: Mood, ...offering: Parameters<typeof altar>) => {
    const ground = view(`altar ${mood}`, mood, half, height, half / 2, 176, 118)
    return { ...ground, body: ground.body + move(half / 2, 402, altar(...offering), 0.92) }
  }
  return picture(
    width,
    height,
    place(side('dusk', gold, pile), 0, 0) + place(side('night', jade, experience), half + 16, 0),
  )
}

const chest = move(0, -6, sized(openChest, 132))
/** A long picture over a list. */
function milestone(width: number, height: number): Picture {
  const sky = view('milestone', 'dawn', width, height * 2.4, width - 104, 240, 92)
  return picture(
    width,
    height,
    place(sky, 0, -140) +
      lettering(206, height * 0.4, '步步高升', 58, lacquer, '#fff3d8') +
      lettering(206, height * 0.77, '每进十级，得一份好礼', 29, '#64312c', '#fff3d8') +
      move(width - 104, height * 0.56, oval(0, 52, 96, 16, '#1d141150') + shine(120) + chest) +
      frames(width, height, [1, 3, 'none', rim(lacquer, 2)], [3, 2, 'none', rim(gold, 1.4)]),
  )
}

const lantern = (x: number, length: number, size: number) =>
  brush(`M${x} 0V${length}`, lacquer, 2) +
  move(
    x,
    length + 24 * size,
    dot(0, 0, 66, around('#ffd98a90', '#ffc06a30', '#ffc06a00')) +
      oval(0, 0, 22, 25, around('#fff0b8', '#f0803a', '#c63a2c'), rim(lacquerDeep, 1.6)) +
      rect(-11, -28, 22, 6, 2, gold, rim(lacquerDeep, 1.2)) +
      rect(-11, 22, 22, 6, 2, gold, rim(lacquerDeep, 1.2)) +
      brush('M0 28v20', vermilion, 3),
    size,
  )
/** An evening with lanterns, and gifts at its foot. */
function gifts(width: number, height: number): Picture {
  const gift = (x: number, size: number, base: string) =>
    move(
      x,
      height - 66,
      oval(0, 44, size * 0.5, 10, '#1d141160') +
        move(
          0,
          44 - size * 0.46,
          sized(() => present(base, gilt), size),
        ),
    )
  return picture(
    width,
    height,
    view('gift letters', 'dusk', width, height, width / 2, 250, 210).body +
      each(
        [
          [76, 60, 1],
          [180, 130, 1.2],
          [width - 180, 130, 1.2],
          [width - 76, 60, 1],
        ] as const,
        ([x, length, size]) => lantern(x, length, size),
      ) +
      gift(96, 110, vermilion) +
      gift(200, 84, jade) +
      gift(width - 96, 110, plum) +
      gift(width - 200, 84, indigo) +
      frames(width, height, [1, 3, 'none', rim(lacquer, 2)], [3, 2, 'none', rim(gold, 1.4)]),
  )
}

/** The gifts of the first seven days: a title, a bell, a ring, a flower, clothes, a cauldron, a costume. */
const prizes = [220145, 142306, 702, 142105, 306, 142309, 311]
function card(prize: number, i: number): Picture {
  const [width, height] = [126, 250]
  const { width: wide, body } = tag(`第${'一二三四五六七'[i]}天`, vermilion, 34, 104)
  return picture(
    width,
    height,
    frames(
      width,
      height,
      [1, 8, down('#fffaf0', '#f6e6c6', '#ecd3a2'), rim(goldDeep, 2)],
      [5, 5, 'none', rim(gold, 1.2)],
    ) +
      move((width - wide) / 2, 12, body) +
      move(63, 146, dot(0, 0, 52, around('#ffffff', '#ffe9b0', '#ffe9b000')) + good(prize, 1.2)) +
      brush('M28 222H98', goldDeep, 1.4, 0.6) +
      wash('M63 214l9 8-9 8-9-8z', gold, rim(goldDeep, 1.2)),
  )
}

/** Morning over the hills, with blossoms. */
function welcome(width: number, height: number, seed: string): Picture {
  const branch = move(width + 24, 10, bough(seed, '#f6c9c4', '#d9656a'), 0.7)
  return picture(
    width,
    height,
    view(seed, 'dawn', width, height, width / 2, height * 0.42, height * 0.36).body +
      branch +
      move(width, 0, branch, -1, 1) +
      frames(width, height, [1, 3, 'none', rim(lacquer, 2)], [3, 2, 'none', rim(gold, 1.4)]),
  )
}

/** Scenes of the gifts for everybody, without ".png". */
export const welfareScenes: Drawn[] = [
  ['welfare/qiYuanBg', () => altars(984, 603)],
  ['welfare/welfareLevelBg', () => milestone(984, 177)],
  ['welfare/ui_welfareGiftViewBg', () => gifts(984, 603)],
  ['sevenDay/sevenDayBg', () => welcome(984, 337, 'first week')],
  ['SevenDayLoginBg', () => welcome(960, 580, 'first logins')],
  ...numbered('sevenDay/sevenDayItemBg#', prizes, card),
  ...numbered('sevenDayIcon_#', prizes, (prize) => round(92, good(prize, 1.2))),
]
