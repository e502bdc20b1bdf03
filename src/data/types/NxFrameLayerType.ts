import { DIRECTTYPE } from './DirectType'

/** What lies over what, from 1: body, weapon, mount, cloak, sword sheath. */
const layers: readonly (readonly number[])[] = [
  [2, 3, 1, 4, 5],
  [5, 4, 1, 3, 2],
  [4, 5, 1, 3, 2],
  [3, 2, 1, 4, 5],
  [2, 5, 1, 3, 4],
  [4, 5, 1, 2, 3],
  [3, 2, 1, 5, 4],
]

/** The order in which the parts of a figure are drawn. */
export const NXFRAMELAYERTYPE = {
  TYPE1: 1,
  TYPE2: 2,
  TYPE3: 3,
  TYPE4: 4,
  TYPE5: 5,
  TYPE6: 6,
  TYPE7: 7,

  getLayerIndexs: (type: number) => layers[type - 1],
  /** Cloak and sheath hang on the back. */
  getDefaultIndexs(direction: number) {
    return this.getLayerIndexs(DIRECTTYPE.isUpward(direction) ? this.TYPE1 : this.TYPE3)
  },
} as const
