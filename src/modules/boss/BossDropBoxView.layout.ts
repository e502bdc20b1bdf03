import { checkBox, image, label, layout, sprite, tileContainer } from '../../ui/layout/layout'

export const bossDropBox = layout('bossDropBox.ExportJson', [416, 400], {
  ImageView_bgPos: sprite(208, 200, { outPic: 'boss/dropCellListBg.png' }),
  Label_title: label(208, 377, { fontSize: 22, color: 0x64312c, text: '首领掉落' }),
  /** The last row is half visible to show that the list scrolls. */
  cells: tileContainer(24, 95, { size: [368, 243] }),
  CheckBox_attent: checkBox(24, 48, { text: '关注', fontSize: 20 }),
  ImageView_noteBg: image(270, 48, { outPic: 'boss/dropLabelBg.png', size: [244, 60], visible: false }),
  Label_note: label(270, 48, { fontSize: 18, color: 0xe62e2e, box: [220, 0] }),
})
