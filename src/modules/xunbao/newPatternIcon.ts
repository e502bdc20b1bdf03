import { LongWenInfo } from '../../data/forge/LongWenInfo'
import { LoneWenIcon } from '../../ui/grids/LoneWenIcon'

/** A dragon pattern as it is found, of the first level; none for what the tables do not know. */
export function newPatternIcon(templateId = 0, options?: ConstructorParameters<typeof LoneWenIcon>[1]) {
  const pattern = new LongWenInfo()
  pattern.setInfo(templateId, 1)
  return pattern.itemTemplate && new LoneWenIcon(pattern, options)
}
