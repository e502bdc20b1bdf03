import { strSplitToIntArrays } from '../../../core/utils/splitText'
import { LongWenInfo } from '../../../data/forge/LongWenInfo'
import { LoneWenIcon } from '../../../ui/grids/LoneWenIcon'

export const ICON_PITCH = 86
/** Leaves a gap between two icons. */
const SCALE = 0.92

/** Creates a row of icons for the dragon patterns that a stage names. It begins at the origin. */
export function patternIcons(source: string) {
  return strSplitToIntArrays(source).map(([templateId = 0], i) => {
    const icon = patternIcon(templateId)
    icon.setPosition(i * ICON_PITCH, 0)
    return icon
  })
}

/** Creates the icon of a dragon pattern. */
export function patternIcon(templateId: number) {
  const icon = new LoneWenIcon(LongWenInfo.of(templateId))
  icon.setScale(SCALE)
  return icon
}
