import { layout, scrollView } from '../../../ui/layout/layout'

export const vipDescriptionView = layout('vipDescriptionView.ExportJson', [347, 246], {
  ScrollView_1: scrollView(0, 0, { size: [347, 246] }),
})
/** Used as an empty line when it has no text. */
export const vipDesItemView = layout('vipDesItemView.ExportJson', [347, 26], {})
