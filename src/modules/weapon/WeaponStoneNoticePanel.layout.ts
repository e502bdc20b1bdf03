import { label, mainButton, node, popup, sprite } from '../../ui/layout/layout'

/** A gem that the player lacks, on a pedestal. */
export const weaponStoneNoticePanel = popup('weaponStoneNoticePanel.ExportJson', [514, 346], '宝石购买', {
  back: sprite(257, 176, { outPic: 'weaponXilian0.png' }),
  cell: node(214, 177, {}),
  jiantou: sprite(314, 220, { frame: 'iconNew/greenArrowUp0.png' }),
  txtName: label(257, 112, {}),
  btn: mainButton(257, 58, {}),
})
