import { LongWenInfo } from '../../data/forge/LongWenInfo'
import { LoneWenIcon } from '../../ui/grids/LoneWenIcon'

/** Creates the icon of a found pattern. Returns `undefined` if the table lacks it. */
export function newPatternIcon(templateId = 0, options?: ConstructorParameters<typeof LoneWenIcon>[1]) {
  const pattern = LongWenInfo.of(templateId)
  return pattern.itemTemplate && new LoneWenIcon(pattern, options)
}
