import { app } from '../../../core/app'
import { FIGURETYPE } from '../../../data/types/FigureType'
import type { NxNode } from '../../../ui/display/NxNode'

const DEPTH = 5

/** Lets petals rain on the title of a victory. */
export function scatterPetals(container: NxNode, { x, y }: NxNode) {
  const options = { container, depth: DEPTH, position: { x, y }, disposeOnEnd: false }
  app.effectFactory.attachEffect(FIGURETYPE.COPY_FLOWER, options)
}
