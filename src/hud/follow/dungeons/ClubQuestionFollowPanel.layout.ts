import { image, label, layout, node } from '../../../ui/layout/layout'

export const copyClubQuestionFollowView = layout('copyClubQuestionFollowView.ExportJson', [229, 156], {
  bg: image(114.5, 78, { frame: 'plate/float.png', size: [229, 156] }),
  title: label(114.5, 134, { fontSize: 20, color: 0xe2b254, shadow: true, text: '活动说明' }),
  /** Where the text begins. */
  labelNode: node(12, 88, {}),
})
