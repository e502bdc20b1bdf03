import { image, label, layout, popup, sprite, tileContainer } from '../../ui/layout/layout'

export const partnerBreakPreviewPanel = popup('partnerBreakPreviewPanel.ExportJson', [480, 470], '突破预览', {
  scrollView__1: tileContainer(42, 32, { size: [396, 375], spacing: -1 }),
})

const x = (i: number) => 66 + i * 132
const need = (i: number) => label(x(i), 26, { fontSize: 20 })
const lock = (i: number) => sprite(x(i), 26, { frame: 'iconNew/ui_smallLockIcon.png' })

export const partnerBreakPreviewItem = layout('partnerBreakPreviewItem.ExportJson', [396, 92], {
  bg: image(198, 46, { frame: 'plate/row.png', size: [396, 92] }),
  curStageLabel: label(170, 66, { anchor: [1, 0.5] }),
  arrow: sprite(198, 66, { frame: 'iconNew/arrowSmall.png', rotation: 90, scale: 0.66 }),
  nextStageLabel: label(226, 66, { anchor: [0, 0.5] }),
  itemDesc0: need(0),
  itemDesc1: need(1),
  itemDesc2: need(2),
  lockImg0: lock(0),
  lockImg1: lock(1),
  lockImg2: lock(2),
})
