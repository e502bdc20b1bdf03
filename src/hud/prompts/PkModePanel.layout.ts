import { button, image, label, layout, sprite, tileContainer } from '../../ui/layout/layout'

export const pkModeTabPanel = layout('pkModeTabPanel.ExportJson', [364, 252], {
  bgImg: image(182, 252, { frame: 'plate/float.png', size: [364, 252], anchor: [0.5, 1] }),
  title: label(182, 224, { text: '攻击模式', fontSize: 22, color: 0xf6dfa4, shadow: true }),
  closeBtn: button(336, 224, { frame: 'btnNew/ui_closeBtn.png' }),
  viewList__1: tileContainer(33.5, 194, { size: [297, 174] }),
})

export const pkModeItemView = layout('pkModeItemView.ExportJson', [297, 58], {
  _unSelectBg: image(148.5, 29, { frame: 'boardNew/ui_board212.png', size: [297, 52] }),
  _selectBg: image(148.5, 29, { frame: 'plate/chosen.png', size: [297, 52] }),
  _tagPic: sprite(42, 29, {}),
  _despLabel: label(84, 29, { anchor: [0, 0.5], fontSize: 18 }),
})
