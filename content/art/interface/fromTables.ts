import { COMMONSTATICTYPE } from '../../../src/data/types/CommonStaticType'
import { COPYTYPE } from '../../../src/data/types/CopyType'
import { copies } from '../../tables/dungeons'
import { titles } from '../../tables/honours'
import { fashions, looksOf } from '../../tables/looks'
import { moves } from '../../tables/martial'
import { bosses, monsters } from '../../tables/monsters'
import { beauties, faces } from '../../tables/people'
import { mapRows } from '../../tables/places'
import { skills } from '../../tables/skills'
import { lands, worldMap } from '../lands/lands'
import { cellSize } from '../lands/outlines'
import { painting } from '../lands/terrain'
import { colour, qualityColours } from '../palette'
import { around, move, type Picture, place } from '../picture'
import type { Drawn } from './drawn'
import { anyMonster, headIcon, ladyHead, monsterHead, portraits } from './heads'
import { enamel, icon } from './items'
import { disc, label, picture, plaque, round, stage } from './parts'
import type { Mood } from './scenery'
import { trial } from './stages'

const { gold, goldDeep, jade, indigo, vermilion, plum, steel } = colour
const bases = [goldDeep, indigo, jade, vermilion, plum]
const manuals = ['易筋经', '龙象功', '素心剑', '移转诀', '九阳神功']
const landmarks: Partial<Record<keyof typeof lands, string>> = {
  town: 'pagoda',
  village: 'village',
  wood: 'bamboo',
  slope: 'reed',
  pines: 'pine-tree',
  swords: 'sword-in-stone',
  pool: 'ice-cube',
  canyon: 'dragon-head',
  stronghold: 'palisade',
  terrace: 'stars-stack',
}
/** Who guards each dungeon, and in what light. */
const guards: Record<number, [Mood, string]> = {
  [COPYTYPE.COPY_LONG_WEN]: ['night', 'automaton'],
  [COPYTYPE.COPY_EXP]: ['night', 'wolf'],
  [COPYTYPE.COPY_BAPT]: ['day', 'walkingSword'],
  [COPYTYPE.COPY_HORSE]: ['dawn', 'horse'],
  [COPYTYPE.COPY_XWJD]: ['night', 'starLord'],
  [COPYTYPE.COPY_WYMS]: ['dusk', 'puppet'],
  [COPYTYPE.COPY_CLUBQUESTION]: ['day', 'headmaster'],
  [COPYTYPE.COPY_SHILIAN]: ['dusk', 'bear'],
  [COPYTYPE.WARJIANGE_ID]: ['snow', 'swordSaint'],
  [COPYTYPE.CLUB_ZHENGBA]: ['dusk', 'marshal'],
  [COPYTYPE.WARSPORTS_ID]: ['day', 'tiger'],
  [COPYTYPE.WAR2v2_ID]: ['dawn', 'lionDance'],
  [COPYTYPE.WAR_CLUB_LEAGUR]: ['dusk', 'warElephant'],
  [COPYTYPE.MAN_ARENA]: ['day', 'wrestler'],
}
const ASSISTING = [6001, 6002, 6003]

/** A land as a whole, on which the player sees where everybody is. */
function cityMap(land: keyof typeof lands): Picture {
  const { ground } = lands[land]
  const [width, height] = [Math.max(...ground.map((row) => row.length)) * cellSize, ground.length * cellSize]
  const scale = Math.min(900 / width, 560 / height)
  return picture(
    Math.round(width * scale),
    Math.round(height * scale),
    place(painting(lands[land], 0, 0, width, height), 0, 0, scale),
  )
}
const landOf = (name: string) => name as keyof typeof lands

/** Frames for rows of the tables. */
export const rowFrames = new Map<string, () => Picture>([
  ...titles.map(
    ({ res, name, quality }): Drawn => [`title/${res}.png`, () => plaque(name, qualityColours[quality] ?? gold)],
  ),
  ...skills
    .filter(({ templateId }) => ASSISTING.includes(templateId))
    .map(({ templateId, name }): Drawn => [`sceneIconNew/ui_mainSkillLabel_${templateId}.png`, () => label(name, 18)]),
  ...skills
    .filter(({ showSkillName }) => showSkillName)
    .map(({ icon, name }): Drawn => [`scene/${icon}.png`, () => label(name, 36)]),
])

/** Loose pictures for rows of the tables. */
export const rowPictures = new Map<string, () => Picture>([
  ...fashions.flatMap(({ templateId, name }): Drawn[] => [
    [`fashionName/fashionName${templateId}.png`, () => label(name, 32)],
    [`shenbing/${templateId}.png`, () => label(name, 32)],
  ]),
  ...looksOf(COMMONSTATICTYPE.style_Dog).flatMap(({ name, drawing }, i): Drawn[] => [
    [
      `petOutPic/petHead${i + 1}.png`,
      () => monsterHead('creature' in drawing ? drawing.creature : '', 78, ['#fffaf0', '#f5e5c3', '#dfc28c']),
    ],
    [`petOutPic/petName${i + 1}.png`, () => label(name, 30)],
  ]),
  ...beauties.flatMap(({ name, robe }, i): Drawn[] => [
    [`husong/huSongName${i}.png`, () => label(name, 34)],
    [`husong/huSongHead${i}.png`, () => ladyHead(i, robe)],
  ]),
  ...faces.map(
    ({ id, face, robe, trim }): Drawn => [
      `npcHeadIcon/${id}.png`,
      () => headIcon({ ...portraits[face], robe, trim }, 160),
    ],
  ),
  ...[...new Set(monsters.map(({ headIcon }) => headIcon))].map(
    (number): Drawn => [`monsterhead/${number}.png`, () => anyMonster(number)],
  ),
  ...manuals.flatMap((name, i): Drawn[] => {
    const figure = (base: string) => () => picture(220, 220, enamel('meditation', 220, base))
    return [
      [`juexue/ui_juexueName${i + 1}.png`, () => label(name, 30)],
      [`juexue/ui_juexueTitle${i + 1}.png`, () => label(name, 34)],
      [`juexue/ui_juexueMan${i + 1}.png`, figure(bases[i] ?? gold)],
      [`juexue/ui_juexueMan${i + 1}0.png`, figure(steel)],
    ]
  }),
  ...moves.map(
    ({ _groupId, moveId }): Drawn => [
      `juexue/ui_juexueMen${_groupId}_${moveId}.png`,
      () =>
        icon(
          120,
          ['high-kick', 'high-punch', 'palm', 'punch', 'piercing-sword', 'sword-brandish', 'run', 'acrobatic'][
            moveId % 8
          ] ?? 'punch',
          bases[_groupId - 1] ?? gold,
        ),
    ],
  ),
  ...[...'一二三四五六七八'].map(
    (word, i): Drawn => [`juexue/ui_juexueShi${i + 1}.png`, () => label(`第${word}式`, 26)],
  ),
  ...[7200, 7210, 7220, 7230].map(
    (id, i): Drawn => [
      `jysg/${id}.png`,
      () =>
        round(
          120,
          disc(120, around('#fff3c0', '#f2bd3a', '#b3261e')) +
            move(-36, -36, enamel(['sunrise', 'sunbeams', 'sun', 'sun-priest'][i] ?? 'sun', 72, vermilion)),
        ),
    ],
  ),
  ...copies.map(
    ({ id }): Drawn => [`copyBack${id}.png`, () => trial(`copy${id}`, ...(guards[id] ?? ['day', 'guardian']))],
  ),
  ...monsters
    .filter(({ id }) => bosses.some(({ bossID }) => bossID === id))
    .map(({ figureId, headIcon }): Drawn => [`boss/bossHead/h${figureId}.png`, () => anyMonster(headIcon)]),
  ...mapRows.flatMap(({ mapId, name }): Drawn[] => [
    [`boss/bossMap/b${mapId}.png`, () => stage(name, 860, 520)],
    [`boss/bossSmallMap/s${mapId}.png`, () => stage(name, 240, 84)],
    [`worldMap/cityMapTitle${mapId}.png`, () => label(name, 34)],
  ]),
  ...[...new Set(mapRows.map(({ tileFolder }) => tileFolder))].map(
    (land): Drawn => [`worldMap/cityMap${land}.jpg`, () => cityMap(landOf(land))],
  ),
  ...mapRows
    .filter(({ isShowWorldMap }) => isShowWorldMap)
    .flatMap(({ tileFolder: land, name }): Drawn[] => [
      [`worldMap/worldMapIcon${land}.png`, () => icon(84, landmarks[landOf(land)] ?? 'village', goldDeep)],
      [`worldMap/worldMapTitle${land}.png`, () => plaque(name, goldDeep)],
    ]),
  ['worldMap/worldMap.png', () => worldMap([])],
])
