import { image, label, node, sprite, tileContainer } from '../../ui/layout/layout'

/** The nodes that the layouts of all forging pages share: the list, the picture next to it, and the plate below. */
export const pageNodes = {
  scrollLayer__1: tileContainer(96, 36, { size: [331, 603], spacing: 6 }),
  txtNone: label(261.5, 337, { text: '没有穿戴装备', color: 0x795547, visible: false }),
  totalBack: sprite(761.5, 469, { outPic: 'weaponBack.png' }),
  infoBack: sprite(761.5, 159.5, {}),
  /** Contains everything about the selected piece. */
  detail: node(0, 0, {}),
}

/** The nodes that their rows share. Rows are 331 × 97. */
export const rowNodes = {
  bg: image(165.5, 48.5, { frame: 'plate/row.png', size: [331, 97] }),
  selectImg: image(165.5, 48.5, { frame: 'plate/chosen.png', size: [331, 97], visible: false }),
  cell: node(8, 5.5, {}),
  txtName: label(110, 64, { anchor: [0, 0.5], maxWidth: 195, color: 0x64312c }),
  paopaoIcon: sprite(317, 83, { frame: 'flagNew/ui_flagImg1.png', visible: false }),
}
