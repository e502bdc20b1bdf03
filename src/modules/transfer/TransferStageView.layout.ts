import { image, label, layout, popup, sprite, tileContainer } from '../../ui/layout/layout'

/** The tasks for a career level, and the details of the selected one. */
export const transferStageView = popup('transferStageView.ExportJson', [514, 346], '转职阶段', {
  scrollView__1: tileContainer(24, 24, { size: [164, 270] }),
  logoPos: sprite(344, 238, { outPic: 'ui_transferStageLogo.png' }),
  taskTitleLabel: label(344, 176, { color: 0x64312c, maxWidth: 296 }),
})

export const transferStageBtn = layout('transferStageBtn.ExportJson', [164, 68], {
  selectBg: image(82, 34, { frame: 'boardNew/ui_board102.png', size: [164, 62] }),
  label1: label(16, 34, { anchor: [0, 0.5] }),
  icon2: sprite(127, 34, { frame: 'flagNew/ui_isDone.png', scale: 0.6 }),
})
