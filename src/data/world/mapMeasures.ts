// In pixels of the map

/** What may happen is settled cell by cell. */
export const CELL_SIZE = 40
/** The ground's picture comes in tiles. */
export const TILE_SIZE = 512
/** Objects come into sight and leave it region by region. */
export const REGION_WIDTH = 500
export const REGION_HEIGHT = 300
