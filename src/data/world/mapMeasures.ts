// In pixels of the map

/** Walking and areas are defined per cell. */
export const CELL_SIZE = 40
/** The picture of the ground is split into tiles. */
export const TILE_SIZE = 512
/** Objects appear and disappear region by region. */
export const REGION_WIDTH = 500
export const REGION_HEIGHT = 300
