import { image, label, layout, node, sprite, tileContainer } from '../../ui/layout/layout'

export const bossDropRecordPanel = layout('bossDropRecordPanel.ExportJson', [1200, 720], {
  ImageView_bg: image(588, 337.5, { frame: 'plate/sheet.png', size: [984, 603] }),
  list: tileContainer(99, 71, { size: [978, 533] }),
  emptyLabel: label(588, 337.5, { color: 0x795547, text: '暂无掉落记录', visible: false }),
})

export const bossDropRecordItem = layout('bossDropRecordItem.ExportJson', [978, 65], {
  bg: image(487, 32.5, { outPic: 'boss/dropRecordItemBack.png', size: [974, 65] }),
  Label_date: label(24, 32.5, { anchor: [0, 0.5], fontSize: 18, color: 0x795547 }),
  Label_msg: node(200, 20, {}),
  ImageView_toTop: sprite(930, 32.5, { outPic: 'boss/rareFlag.png', scale: 0.8, visible: false }),
})
