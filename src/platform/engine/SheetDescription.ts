import type { Insets } from './shapes'

/**
 * What lies where in a sheet's picture. The content builder writes it as JSON under the picture's name with ".plist".
 * All places and sizes are points.
 */
export interface SheetDescription {
  /** 1, or 2 in sheets for dense screens. */
  pixelsPerPoint: number
  frames: Record<string, SheetFrame>
}

export interface SheetFrame {
  x: number
  y: number
  width: number
  height: number
  /** Empty rims that were cut off, and the size with them. */
  left: number
  top: number
  sourceWidth: number
  sourceHeight: number
  insets?: Insets
}
