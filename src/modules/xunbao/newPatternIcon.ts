import { LongWenInfo } from '../../data/forge/LongWenInfo'
import { LoneWenIcon } from '../../ui/grids/LoneWenIcon'

/** A dragon pattern as it is found; none for what the tables do not know. */
export function newPatternIcon(templateId = 0, options?: ConstructorParameters<typeof LoneWenIcon>[1]) {
  const pattern = LongWenInfo.of(templateId)
  return pattern.itemTemplate && new LoneWenIcon(pattern, options)
}
