import { strSplitToIntArrays } from '../../../core/utils/splitText'
import { LongWenInfo } from '../../../data/forge/LongWenInfo'
import { LoneWenIcon } from '../../../ui/grids/LoneWenIcon'

export const ICON_PITCH = 86
/** Leaves a gap between two. */
const SCALE = 0.92

/** The dragon patterns that a stage names, in a row that begins at the origin. */
export function patternIcons(source: string) {
  return strSplitToIntArrays(source).map(([templateId = 0], i) => {
    const icon = patternIcon(templateId)
    icon.setPosition(i * ICON_PITCH, 0)
    return icon
  })
}

/** A dragon pattern as players find it. */
export function patternIcon(templateId: number) {
  const icon = new LoneWenIcon(LongWenInfo.of(templateId))
  icon.setScale(SCALE)
  return icon
}
