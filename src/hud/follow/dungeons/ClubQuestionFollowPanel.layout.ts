import { node } from '../../../ui/layout/layout'
import { followLayout } from '../followNodes'

export const copyClubQuestionFollowView = followLayout('copyClubQuestionFollowView.ExportJson', 156, '活动说明', {
  /** The text begins here. */
  labelNode: node(12, 88, {}),
})
