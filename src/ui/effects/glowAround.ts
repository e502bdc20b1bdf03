import { app } from '../../core/app'
import type { NxNode } from '../display/NxNode'

/** The button for which the light is drawn. */
const DRAWN = { width: 125, height: 51 }

interface GlowPlace {
  container: NxNode
  position?: { x: number; y: number }
  depth?: number
}

/** Lights run round a button, whatever its size. */
export function glowAround(id: number, { width, height }: NxNode, place: GlowPlace) {
  const glow = app.effectFactory.attachEffect(id, { ...place, disposeOnEnd: false })
  glow?.setScale(width / DRAWN.width, height / DRAWN.height)
  return glow
}
