import type { Insets } from './shapes'

/**
 * Describes the frames in a sprite sheet. The content builder writes it as JSON, under the name of the picture but with
 * ".plist". All positions and sizes are in points.
 */
export interface SheetDescription {
  /** 2 in sheets for high-resolution screens, otherwise 1. */
  pixelsPerPoint: number
  frames: Record<string, SheetFrame>
}

export interface SheetFrame {
  x: number
  y: number
  width: number
  height: number
  /** The transparent margins that were cut off, and the size including them. */
  left: number
  top: number
  sourceWidth: number
  sourceHeight: number
  insets?: Insets
}
