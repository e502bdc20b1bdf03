import { languageTexts } from '../../../src/data/language/languageTexts'
import { COMMONSTATICTYPE } from '../../../src/data/types/CommonStaticType'
import { COPYTYPE } from '../../../src/data/types/CopyType'
import { copies } from '../../tables/dungeons'
import { titles } from '../../tables/honours'
import { fashions, iconOf, looks, looksOf } from '../../tables/looks'
import { moves } from '../../tables/martial'
import { bosses, monsters } from '../../tables/monsters'
import { beauties, faces } from '../../tables/people'
import { mapRows, places, SEA } from '../../tables/places'
import { speakers } from '../../tables/screen'
import { skills } from '../../tables/skills'
import type { Look } from '../figures/figure'
import { landmark, lands, openSea, worldMap } from '../lands/lands'
import { cellSize } from '../lands/outlines'
import { painting } from '../lands/terrain'
import { color, qualityColors } from '../palette'
import { move, type Picture, place, rect, rim } from '../picture'
import { anyMonster, bust, fromNear, headIcon, monsterHead, portraits } from './heads'
import { lair, lairStrip } from './lairs'
import { lookIcon } from './lookIcons'
import { windowTitle } from './manuals'
import { master } from './martial/masters'
import { blow } from './martial/moves'
import { label, picture, plaque } from './parts'
import type { Mood } from './scenery'
import { star } from './signs/things'
import { trial } from './stages'
import { sunTalents } from './talents/gear'
import { medal } from './talents/medal'
import { sunFamily } from './talents/talents'

const { gold, goldDeep } = color
const manuals = ([1, 2, 3, 4, 5] as const).map((id) => languageTexts[`juexueTitle${id}`])
type Land = keyof typeof lands
const MIDDLE = 492
/** The light in the picture of each dungeon, its guard, and where he stands if no notes cover the right side. */
const guards: Record<number, [mood: Mood, guard: string, x?: number]> = {
  [COPYTYPE.COPY_LONG_WEN]: ['night', 'automaton'],
  [COPYTYPE.COPY_EXP]: ['night', 'wolf'],
  [COPYTYPE.COPY_BAPT]: ['day', 'walkingSword', MIDDLE],
  [COPYTYPE.COPY_HORSE]: ['dawn', 'horse', MIDDLE],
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

/** The map of a land, on which players see where everybody is. */
function cityMap(land: Land): Picture {
  const { ground } = lands[land]
  const [width, height] = [Math.max(...ground.map((row) => row.length)) * cellSize, ground.length * cellSize]
  // Leaves room for a list.
  const scale = Math.min(731 / width, 560 / height)
  const isAtSea = mapRows.some(({ tileFolder, background }) => tileFolder === land && background?.bgPicture === SEA)
  const sea = isAtSea ? place(openSea(width, height), 0, 0, scale) : ''
  return picture(
    Math.round(width * scale),
    Math.round(height * scale),
    sea + place(painting(lands[land], 0, 0, width, height), 0, 0, scale),
  )
}
/** All titles have the same size, because the client adds a lock and a range of levels. */
function mapTitle(name: string): Picture {
  const { width, height, body } = plaque(name, goldDeep)
  return picture(105, 33, move((105 - width) / 2, (33 - height) / 2, body))
}
/** A frame around the title of the player's current map. */
const here = () => {
  const band = (wide: number) => rect(9, 8, 107, 35, 10, 'none', rim('#ffd452', wide, wide > 4 ? 0.35 : 1))
  return picture(125, 51, band(11) + band(7) + band(3))
}
/** A head with room for a name beside it. */
const headWithRoom = (number: number) => picture(208, 88, anyMonster(number).body)
const bossMaps = mapRows.filter(({ mapId }) => bosses.some(({ mapID }) => mapID === mapId))
const landOf = ({ tileFolder }: { tileFolder: string }) => tileFolder as Land

/** A picture for a row of a table. */
interface RowPicture {
  /** All values from the tables that affect the picture. */
  values: readonly unknown[]
  draw(): Picture
}
const shows = <V extends unknown[]>(
  name: string,
  draw: (...values: V) => Picture,
  ...values: V
): [name: string, RowPicture] => [name, { values, draw: () => draw(...values) }]

const petHead = (creature: string) => monsterHead(creature, 78, ['#fffaf0', '#f5e5c3', '#dfc28c'])
type Talker = Pick<(typeof faces)[number], 'face' | 'look'>
const talker = ({ face, look }: Talker) => bust(fromNear(portraits[face], look))
const lady = (look: Look) => headIcon(fromNear(portraits.hostess, look))
const speaker = ({ face, look }: Talker) => headIcon(fromNear(portraits[face], look), 160)
const suns = [37, 59, 40, 50]
const sun = (number: number) => medal(170, sunFamily, sunTalents[number] ?? star)
const guarded = (id: number) => trial(`copy${id}`, ...(guards[id] ?? ['day', 'guardian']))

/** Frames for rows of the tables. */
export const rowFrames = new Map([
  ...titles
    .filter(({ displayKind }) => displayKind === 1)
    .map(({ res, name, quality }) => shows(`title/${res}.png`, plaque, name, qualityColors[quality] ?? gold)),
  ...skills
    .filter(({ templateId }) => ASSISTING.includes(templateId))
    .map(({ templateId, name }) => shows(`sceneIconNew/ui_mainSkillLabel_${templateId}.png`, label, name, 18)),
  ...skills
    .filter(({ showSkillName }) => showSkillName)
    .map(({ icon, name }) => shows(`scene/${icon}.png`, label, name, 36)),
])

/** Pictures of looks, which have a sheet of their own. */
export const lookFrames = new Map(
  looks.map((look) => shows(`goods/${iconOf(look)}.png`, lookIcon, look.style, look.name, look.drawing)),
)

/** Loose pictures for rows of the tables. */
export const rowPictures = new Map([
  ...fashions.flatMap(({ templateId, icon, name }) => [
    // The window of the sword sheath names this picture after the item.
    ...[templateId, icon].map((id) => shows(`fashionName/fashionName${id}.png`, label, name, 32)),
    shows(`shenbing/${templateId}.png`, label, name, 32),
  ]),
  ...looksOf(COMMONSTATICTYPE.style_Dog).flatMap(({ name, drawing }, i) => [
    shows(`petOutPic/petHead${i + 1}.png`, petHead, 'creature' in drawing ? drawing.creature : ''),
    shows(`petOutPic/petName${i + 1}.png`, label, name, 30, true),
  ]),
  ...beauties.flatMap(({ name, look }, i) => [
    shows(`husong/huSongName${i}.png`, label, name, 34),
    shows(`husong/huSongHead${i}.png`, lady, look),
  ]),
  ...faces.map(({ id, ...person }) => shows(`npcHeadIcon/${id}.png`, talker, person)),
  ...speakers.map((face, i) => shows(`dialog/dialogueRoleBg${i + 1}.png`, speaker, face)),
  ...[...new Set(monsters.map(({ headIcon }) => headIcon))].map((number) =>
    shows(`monsterhead/${number}.png`, anyMonster, number),
  ),
  ...manuals.flatMap((name, i) => [
    shows(`juexue/ui_juexueName${i + 1}.png`, label, name, 30),
    shows(`juexue/ui_juexueTitle${i + 1}.png`, windowTitle, name),
    shows(`juexue/ui_juexueMan${i + 1}.png`, master, i + 1, true),
    shows(`juexue/ui_juexueMan${i + 1}0.png`, master, i + 1, false),
  ]),
  ...moves.map(({ _groupId, moveId }) => shows(`juexue/ui_juexueMen${_groupId}_${moveId}.png`, blow, _groupId, moveId)),
  ...[...'一二三四五六七八'].map((word, i) => shows(`juexue/ui_juexueShi${i + 1}.png`, label, `第${word}式`, 26)),
  ...suns.map((number, i) => shows(`jysg/${7200 + 10 * i}.png`, sun, number)),
  ...copies.map(({ id }) => shows(`copyBack${id}.png`, guarded, id)),
  ...monsters
    .filter(({ id }) => bosses.some(({ bossID }) => bossID === id))
    .map(({ figureId, headIcon }) => shows(`boss/bossHead/h${figureId}.png`, headWithRoom, headIcon)),
  ...bossMaps.flatMap(({ mapId, name }) => [
    shows(`boss/bossMap/b${mapId}.png`, lair, name, mapId === places.bossHome),
    shows(`boss/bossSmallMap/s${mapId}.png`, lairStrip, name),
  ]),
  ...mapRows.map(({ mapId, name }) => shows(`worldMap/cityMapTitle${mapId}.png`, label, name, 34)),
  ...[...new Set(mapRows.map(landOf))].map((land) => shows(`worldMap/cityMap${land}.jpg`, cityMap, land)),
  ...mapRows
    .filter(({ isShowWorldMap }) => isShowWorldMap)
    .flatMap((row) => [
      shows(`worldMap/worldMapIcon${row.tileFolder}.png`, landmark, landOf(row)),
      shows(`worldMap/worldMapTitle${row.tileFolder}.png`, mapTitle, row.name),
    ]),
  shows('worldMap/worldMap.png', worldMap),
  shows('worldMap/ui_selectTitle.png', here),
])

/** Changes when the tables need other pictures, or other words on them. */
export const rowPicturesStamp = () => JSON.stringify([...rowFrames, ...lookFrames, ...rowPictures])
