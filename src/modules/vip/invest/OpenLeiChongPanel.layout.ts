import { emptySign, image, label, layout, node, sideButton, sprite, tileContainer } from '../../../ui/layout/layout'

/** The remaining time on the left, the rewards on the right. */
export const leiChongPanel = layout('leiChongPanel.ExportJson', [1200, 720], {
  leftBg: sprite(222, 315, { outPic: 'pay/leiChongBg.jpg' }),
  timeCaption: label(222, 126, { fontSize: 18, color: 0xf6dfa4, shadow: true, text: '剩余时间' }),
  timeLabel: label(222, 94, { fontSize: 20, color: 0xf3ebdf, shadow: true, maxWidth: 202 }),
  ScrollView__1: tileContainer(347, 48, { size: [732, 534] }),
  ...emptySign(713, 315, 'noGoods.png', '当前没有累充奖励'),
})

/** Includes the gap to the next row. */
export const leiChongItem = layout('leiChongItem.ExportJson', [732, 145], {
  bg: image(366, 76, { frame: 'plate/row.png', size: [732, 137] }),
  numCaption: label(24, 121, { anchor: [0, 0.5], fontSize: 20, color: 0x795547, text: '累计充值' }),
  leiChongNum: label(114, 121, { anchor: [0, 0.5], fontSize: 20 }),
  useBtn: sideButton(638, 76, {}),
  stateIcon: sprite(638, 76, { frame: 'flagNew/ui_hasGotFlag.png' }),
  popBtn: sprite(700, 95, { frame: 'flagNew/ui_flagImg1.png' }),
  awardPos: node(22, 11, {}),
})
