import { DIRECTTYPE } from './DirectType'

/** The layers of body, weapon, mount, cloak and sword sheath. 1 = at the back. */
const layers: readonly (readonly number[])[] = [
  [2, 3, 1, 4, 5],
  [5, 4, 1, 3, 2],
  [4, 5, 1, 3, 2],
  [3, 2, 1, 4, 5],
  [2, 5, 1, 3, 4],
  [4, 5, 1, 2, 3],
  [3, 2, 1, 5, 4],
]

/** The types of layer orders for the parts of a figure. */
export const NXFRAMELAYERTYPE = {
  TYPE1: 1,
  TYPE2: 2,
  TYPE3: 3,
  TYPE4: 4,
  TYPE5: 5,
  TYPE6: 6,
  TYPE7: 7,

  getLayerIndexs: (type: number) => layers[type - 1],
  /** Returns the default layers. Cloak and sheath are on the back, so they are in front when the figure faces up. */
  getDefaultIndexs(direction: number) {
    return this.getLayerIndexs(DIRECTTYPE.isUpward(direction) ? this.TYPE1 : this.TYPE3)
  },
} as const
