import { image, label, layout, mainButton, sprite, tileContainer } from '../../ui/layout/layout'

/** The exchanges, and next to them one of the monsters that drop the words. */
export const actKuangHuanPanel = layout('actKuangHuanPanel.ExportJson', [1200, 720], {
  /** A background for the texts until the picture is loaded. */
  band: image(588, 518, { frame: 'plate/dusk.png', size: [984, 124] }),
  bgImg1: sprite(588, 518, { outPic: 'openActivity/openCollectWordBg1.jpg' }),
  bgImg2: sprite(240.5, 238, { outPic: 'openActivity/openCollectWordBg2.jpg' }),
  activityLabel: label(468, 556, {
    anchor: [0, 0.5],
    fontSize: 20,
    color: 0xf6dfa4,
    shadow: true,
    text: '活动倒计时：',
  }),
  timeLabel: label(592, 556, { anchor: [0, 0.5], fontSize: 20, color: 0xf3ebdf, shadow: true }),
  listView: tileContainer(401, 36, { size: [689, 410] }),
})

/** Includes the gap to the next row. */
export const actKuangHuanItem2 = layout('actKuangHuanItem2.ExportJson', [689, 114], {
  bg: image(339.5, 54, { frame: 'plate/row.png', size: [679, 108] }),
  exchangeTips: label(569, 83, { anchor: [1, 0.5], fontSize: 18, color: 0x795547, text: '剩余次数：' }),
  hasExchangNums: label(573, 83, { anchor: [0, 0.5], fontSize: 20 }),
  exchangeBtn: mainButton(569, 38, { text: '兑换' }),
  popBtn: sprite(647, 57, { frame: 'flagNew/ui_flagImg1.png', visible: false }),
})
