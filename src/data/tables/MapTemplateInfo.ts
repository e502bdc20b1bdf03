import { bool, int, short, text } from '../../core/kinds'
import { record } from '../../core/record'
import { strSplitToArrays, strSplitToIntArrays } from '../../core/utils/splitText'
import type { Rect } from '../../platform/engine/EngineNode'
import { triggerList } from '../triggers/TriggerInfo'
import { ints, joinRows, points, textOf } from './textKinds'

const toInt = (field: string) => Number.parseInt(field, 10) || 0

/** "picture,flip,second picture,switch". The second picture counts only together with its line. */
const background = textOf(
  (source) => {
    const [bgPicture = '', flipX = '', bgPicture2 = '', bgSwitchY] = source.split(',')
    if (bgSwitchY === undefined) return { bgPicture, flipX: toInt(flipX), bgPicture2: '', bgSwitchY: 0 }
    return { bgPicture, flipX: toInt(flipX), bgPicture2, bgSwitchY: toInt(bgSwitchY) }
  },
  ({ bgPicture, flipX, bgPicture2, bgSwitchY }) => [bgPicture, flipX, bgPicture2, bgSwitchY].join(),
)

/** "1,30|3,5": the number of a limit and its value. */
const limits = textOf(
  (source) => {
    const pairs = strSplitToArrays(source).filter((row) => row.length > 1)
    const values = Object.fromEntries(pairs.map(([key, value = '']) => [key, toInt(value)]))
    return {
      minLevel: values[1] ?? 0,
      maxLevel: values[2] ?? 0,
      needVipLvl: values[3] ?? 0,
      costYB: values[4] ?? 0,
      freeVipLvl: values[5] ?? 0,
    }
  },
  ({ minLevel, maxLevel, needVipLvl, costYB, freeVipLvl }) =>
    joinRows([minLevel, maxLevel, needVipLvl, costYB, freeVipLvl].map((value, i) => [i + 1, value])),
)

const AREA = 1
const areaRects = textOf(
  (source): Rect[] =>
    strSplitToIntArrays(source)
      .filter((row) => row.length === 5 && row[0] === AREA)
      .map(([, x = 0, y = 0, width = 0, height = 0]) => ({ x, y, width, height })),
  (areas) => joinRows(areas.map(({ x, y, width, height }) => [AREA, x, y, width, height])),
)

/** "1,0,30;2,0,5" */
const reliveRows = textOf(
  (source) => strSplitToIntArrays(source, ';'),
  (rows) => joinRows(rows, ';'),
)

export class MapTemplateInfo extends record({
  mapId: int,
  /** Names the folder of the tiles and the pictures of the world map. */
  tileFolder: text,
  background,
  /** Names the file that says where one can walk. */
  gridFile: text,
  name: text,
  music: short,
  limits,
  mapFlag: bool,
  /** Where auto-fight walks. */
  afkPath: points,
  mapTriggers: triggerList,
  areaRects,
  /** The modes that may be chosen here. */
  pkModes: ints,
  mapBgEffectType: short,
  /** The grid file is packed in the older way, and the tiles have another size. */
  isOldMap: bool,
  isShowWorldMap: bool,
  /** The icon on the world map, then its title. */
  worldMapPoints: points,
  /**
   * A row for free and one for paid revival. Free: type, seconds until the button works, seconds until the role revives
   * by itself. Paid: type, an unused number, ingots. With a free row alone and equal seconds, the player just waits.
   */
  reliveScript: reliveRows,
  /** The tab with the areas of the map opens here. */
  isArea: bool,
  isFlyInWorld: bool,
  /** Players who fight here are not asked to go to a better place for auto-fight. */
  isAutoSend: bool,
  /** `TARGETKIND`s, the favourite first. */
  selectTargetList: ints,
}) {
  // The far background

  get bgPicture() {
    return this.background.bgPicture
  }
  /** It is mirrored while the own role is to the right of this; never with 0. */
  get flipX() {
    return this.background.flipX
  }
  /** Takes the place of the first while the own role is below `bgSwitchY`; never with 0. */
  get bgPicture2() {
    return this.background.bgPicture2
  }
  get bgSwitchY() {
    return this.background.bgSwitchY
  }

  // Who may come; 0 is no limit

  get minLevel() {
    return this.limits.minLevel
  }
  get maxLevel() {
    return this.limits.maxLevel
  }
  /** The VIP level that may fly to the boss of the map. It pays `costYB` ingots up to the level `freeVipLvl`. */
  get needVipLvl() {
    return this.limits.needVipLvl
  }
  get costYB() {
    return this.limits.costYB
  }
  get freeVipLvl() {
    return this.limits.freeVipLvl
  }
  /** Ingots for the way there. */
  getFare(vipLevel: number) {
    return this.needVipLvl > 0 && vipLevel < this.freeVipLvl ? this.costYB : 0
  }

  get worldMapIconPoint() {
    return this.worldMapPoints[0] ?? { x: 0, y: 0 }
  }
  get worldMapTitlePoint() {
    return this.worldMapPoints[1] ?? { x: 0, y: 0 }
  }
}
