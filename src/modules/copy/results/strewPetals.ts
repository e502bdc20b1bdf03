import { app } from '../../../core/app'
import { FIGURETYPE } from '../../../data/types/FigureType'
import type { NxNode } from '../../../ui/display/NxNode'
import type { BasePanel } from '../../../ui/panels/BasePanel'

const DEPTH = 5

/** Flowers rain on the words that tell of a victory. */
export function strewPetals(panel: BasePanel, { x, y }: NxNode) {
  const options = { container: panel, depth: DEPTH, position: { x, y }, disposeOnEnd: false }
  app.effectFactory.attachEffect(FIGURETYPE.COPY_FLOWER, options)
}
