import { label, layout, sprite } from '../../ui/layout/layout'

export const sceneTaskExtraItem = layout('sceneTaskExtraItem.ExportJson', [222, 50], {
  bg: sprite(111, 20, { frame: 'boardNew/ui_board26.png' }),
  selectImg: sprite(111, 20, { frame: 'boardNew/ui_board27.png', visible: false }),
  tagLabel: label(3, 20, { anchor: [0, 0.5], fontSize: 18, color: 0x245ebd }),
  titleLabel: label(0, 20, { anchor: [0, 0.5], fontSize: 18, color: 0x245ebd }),
  noteLabel: label(0, 20, { anchor: [0, 0.5], fontSize: 18 }),
})
