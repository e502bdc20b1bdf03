import { app } from '../../core/app'
import type { NxNode } from '../display/NxNode'

/** Size of the button for which the lights are drawn. */
const DRAWN = { width: 125, height: 51 }

interface GlowPlace {
  container: NxNode
  position?: { x: number; y: number }
  depth?: number
}

/** Shows lights that run around a button of any size. */
export function glowAround(id: number, { width, height }: NxNode, place: GlowPlace) {
  const glow = app.effectFactory.attachEffect(id, { ...place, disposeOnEnd: false })
  glow?.setScale(width / DRAWN.width, height / DRAWN.height)
  return glow
}
