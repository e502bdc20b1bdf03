import { node, popup } from '../../ui/layout/layout'

export const openCloudBuyDescriptionPanel = popup('openCloudBuyDescriptionPanel.ExportJson', [514, 346], '云购说明', {
  /** Top of the text. */
  contentLabel: node(52, 242, { size: [420, 0] }),
})
