import { layout, scrollView } from '../../../ui/layout/layout'

export const vipDescriptionView = layout('vipDescriptionView.ExportJson', [347, 232], {
  ScrollView_1: scrollView(0, 0, { size: [347, 232] }),
})
/** Without a text it is an empty line. */
export const vipDesItemView = layout('vipDesItemView.ExportJson', [347, 26], {})
