import { FigureStyleInfo } from '../../data/player/FigureStyleInfo'
import { FIGURETYPE } from '../../data/types/FigureType'
import type { FigureOptions } from '../../ui/effects/EffectFactory'
import { FigureView } from './FigureView'

/** Creates a figure by its id, for the effect factory. Returns `undefined` for an unknown id. */
export function newEffectFigure(id: number, { disposeOnEnd = true, ...options }: FigureOptions = {}) {
  if (!FIGURETYPE.getFigureTemplate(id)) return undefined
  const style = new FigureStyleInfo()
  style.setStyleFigureId(id)
  return new FigureView(style, undefined, { ...options, disposeOnEnd, disposeInfo: true })
}
