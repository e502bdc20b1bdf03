import { button, layout, sprite } from '../../ui/layout/layout'

const tab = { frame: 'btnNew/ui_btn10_2.png' }

/** The frame of the window. For a single manual, it has two tabs. */
export const juexuePanel = layout('juexuePanel.ExportJson', [1200, 720], {
  ground: sprite(600, 360, { outPic: 'mainPanelBg.png' }),
  bg: sprite(588, 337.5, { outPic: 'juexue/juexueBg.png' }),
  zhaoshiBtn: button(1132, 594, { ...tab, text: '招式' }),
  xiulianBtn: button(1132, 501, { ...tab, text: '修炼' }),
  jingjieBtn: button(1132, 408, { ...tab, text: '境界', visible: false }),
  closeBtn: button(1095, 681, { frame: 'btnNew/ui_closeBtn.png', depth: 2 }),
})
