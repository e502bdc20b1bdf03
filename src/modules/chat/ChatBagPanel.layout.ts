import { image, layout, tileContainer } from '../../ui/layout/layout'

export const chatBagPanel = layout('chatBagPanel.ExportJson', [482, 351], {
  bg: image(241, 175.5, { frame: 'boardNew/ui_board10.png', size: [482, 351] }),
  scrollView__1: tileContainer(10, 11, { size: [462, 329] }),
})
