import { gameData } from '../../core/app'
import type { ByteArray } from '../../core/ByteArray'
import { PANELTABTYPE } from '../types/PanelTabType'
import { KeyedTemplateList } from './KeyedTemplateList'
import { OpenLvTemplateInfo } from './OpenLvTemplateInfo'

/** The ids of windows and tabs by the level that unlocks them. Used until the template file is loaded. */
const BUILT_IN: Record<number, number[]> = {
  1: [
    101, 102, 110, 201, 202, 301, 302, 501, 502, 503, 504, 505, 603, 710, 713, 810, 811, 812, 1601, 1701, 1703, 2201,
    2301, 2302, 2801, 2901, 2902, 2903, 2904, 2905, 2906, 3001, 61001, 61002, 99998, 99999, 100000,
  ],
  10: [2501],
  14: [2601],
  22: [1300, 1301, 1302],
  30: [1001, 1002, 1004, 1400, 1401, 1402],
  35: [103],
  50: [1500, 1501, 1502, 1503, 1504, 1505, 1506, 1507, 1511, 1801, 1802, 1803, 2100, 2101, 2102, 2103],
  55: [900, 901, 914],
  60: [401, 402, 1521, 1704, 1705, 2401],
  65: [711, 910, 911, 912, 913, 1003, 2002],
  70: [1702],
  80: [712],
  85: [1202],
  90: [600, 601],
  100: [104, 1602, 2003, 3101, 10002],
  105: [750, 751],
  110: [1101, 1102, 1103, 1104, 1508],
  125: [1901],
  150: [2001],
  180: [602, 902, 1201, 1902],
  190: [752],
  240: [403, 813],
  260: [604],
  280: [404],
  300: [850, 851, 852, 853, 854],
  350: [1403, 1404],
  420: [1303, 1304],
  999: [405, 1405],
}

export class OpenLevelTemplateList extends KeyedTemplateList<typeof OpenLvTemplateInfo> {
  constructor() {
    super(OpenLvTemplateInfo, ({ id }) => id)
    for (const [openLv, ids] of Object.entries(BUILT_IN)) {
      for (const id of ids)
        this.add(
          new OpenLvTemplateInfo({ id, openLv: Number(openLv), other: id === PANELTABTYPE.weaponXiLian ? '1,3' : '' }),
        )
    }
  }

  override init(data: ByteArray) {
    this.records.clear()
    super.init(data)
  }

  getOpenInfo(id: number) {
    return this.records.get(id)
  }
  /** Whether the own role's level is high enough for a window or a tab. Those without a record are always open. */
  isFunctionOpen(id: number) {
    return gameData.selfPlayerInfo.level >= (this.records.get(id)?.openLv ?? 0)
  }
}
