import { bool, int, short, text } from '../../core/kinds'
import { record } from '../../core/record'
import { strSplitToArrays, strSplitToIntArrays } from '../../core/utils/splitText'
import type { Rect } from '../../platform/engine/EngineNode'
import { triggerList } from '../triggers/TriggerInfo'
import { ints, joinRows, points, textOf } from './textKinds'

const toInt = (field: string) => Number.parseInt(field, 10) || 0

/** "picture,flip,second picture,switch". The second picture is ignored if the switch is missing. */
const background = textOf(
  (source) => {
    const [bgPicture = '', flipX = '', bgPicture2 = '', bgSwitchY] = source.split(',')
    if (bgSwitchY === undefined) return { bgPicture, flipX: toInt(flipX), bgPicture2: '', bgSwitchY: 0 }
    return { bgPicture, flipX: toInt(flipX), bgPicture2, bgSwitchY: toInt(bgSwitchY) }
  },
  ({ bgPicture, flipX, bgPicture2, bgSwitchY }) => [bgPicture, flipX, bgPicture2, bgSwitchY].join(),
)

/** The numbers of limits and their values, such as "1,30|3,5". */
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

/** Rows of numbers, such as "1,0,30;2,0,5". */
const reliveRows = textOf(
  (source) => strSplitToIntArrays(source, ';'),
  (rows) => joinRows(rows, ';'),
)

export class MapTemplateInfo extends record({
  mapId: int,
  /** The name of the folder with the tiles, and of the map's pictures on the world map. */
  tileFolder: text,
  background,
  /** The name of the file that says where players can walk. */
  gridFile: text,
  name: text,
  music: short,
  limits,
  mapFlag: bool,
  /** The path that the own role follows during auto-fight. */
  afkPath: points,
  mapTriggers: triggerList,
  areaRects,
  /** The PK modes that players can choose on this map. */
  pkModes: ints,
  mapBgEffectType: short,
  /** Whether the map uses the older packing of grid files and the older tile size. */
  isOldMap: bool,
  isShowWorldMap: bool,
  /** The positions of the icon and of the title on the world map. */
  worldMapPoints: points,
  /**
   * A row for free and a row for paid revival. Free: type, seconds until the button works, seconds until the role
   * revives automatically. Paid: type, an unused number, price in ingots. If there is only a free row and its times are
   * equal, the player can only wait.
   */
  reliveScript: reliveRows,
  /** Whether players can open the tab with the areas of this map. */
  isArea: bool,
  isFlyInWorld: bool,
  /** If true, players who fight here are not asked to move to a better place for auto-fight. */
  isAutoSend: bool,
  /** Values of `TargetKind`, the preferred one first. */
  selectTargetList: ints,
}) {
  // The far background

  get bgPicture() {
    return this.background.bgPicture
  }
  /** The background is mirrored while the own role is to the right of this x. 0 = never. */
  get flipX() {
    return this.background.flipX
  }
  /** The picture that replaces the first one while the own role is below `bgSwitchY`. 0 = never. */
  get bgPicture2() {
    return this.background.bgPicture2
  }
  get bgSwitchY() {
    return this.background.bgSwitchY
  }

  // Conditions for entering. 0 = no limit

  get minLevel() {
    return this.limits.minLevel
  }
  get maxLevel() {
    return this.limits.maxLevel
  }
  /**
   * The VIP level from which players can fly to the boss of the map. Below the level `freeVipLvl` this costs `costYB`
   * ingots.
   */
  get needVipLvl() {
    return this.limits.needVipLvl
  }
  get costYB() {
    return this.limits.costYB
  }
  get freeVipLvl() {
    return this.limits.freeVipLvl
  }
  /** Returns the price of flying there, in ingots. */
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
