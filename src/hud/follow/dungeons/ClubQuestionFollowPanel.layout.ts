import { image, layout, node } from '../../../ui/layout/layout'

export const copyClubQuestionFollowView = layout('copyClubQuestionFollowView.ExportJson', [229, 200], {
  bg: image(114.5, 100, { frame: 'plate/float.png', size: [229, 200] }),
  /** Where the text begins. */
  labelNode: node(12, 160, {}),
})
