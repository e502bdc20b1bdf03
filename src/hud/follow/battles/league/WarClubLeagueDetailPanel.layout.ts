import { button, image, label, layout, mainButton, node, sprite, tileContainer } from '../../../../ui/layout/layout'

export const warClubLeagueDetailPanel = layout('warClubLeagueDetailPanel.ExportJson', [880, 550], {
  bgBack: sprite(440, 275, { outPic: 'ui_panelBg1.png' }),
  titleLabel: label(440, 525, { text: '帮派联赛', fontSize: 24 }),
  closeBtn: button(852, 522, { frame: 'btnNew/ui_closeBtn.png' }),

  rankLayer: node(0, 0, {}),
  rankBg: image(240.5, 232, { in: 'rankLayer', frame: 'plate/sheet.png', size: [413, 408] }),
  btnTab0: node(114, 456, { in: 'rankLayer' }),
  btnTab1: node(254, 456, { in: 'rankLayer' }),
  headBg: image(240.5, 414, { in: 'rankLayer', frame: 'plate/foot.png', size: [413, 40] }),
  headRank: label(82, 414, { in: 'rankLayer', text: '名次', fontSize: 20, color: 0x795547 }),
  headName: label(234, 414, { in: 'rankLayer', text: '帮派', fontSize: 20, color: 0x795547 }),
  headScore: label(384, 414, { in: 'rankLayer', text: '积分', fontSize: 20, color: 0x795547 }),
  rankDataItem__1: tileContainer(42, 34, { in: 'rankLayer', size: [397, 356] }),

  roundBg: image(650.5, 447, { frame: 'plate/sheet.png', size: [375, 58] }),
  roundLabel: label(487, 447, { anchor: [0, 0.5], text: '轮次', fontSize: 20, color: 0x795547 }),
  txtIndex: label(538, 447, { anchor: [0, 0.5], fontSize: 20 }),
  txt1: label(742, 447, { anchor: [1, 0.5], text: '距下轮匹配', fontSize: 20, color: 0x795547 }),
  txtTime: label(814, 447, { anchor: [1, 0.5], text: '00:00', fontSize: 24 }),

  infoLayer: node(0, 0, {}),
  infoBg: image(650.5, 253, { in: 'infoLayer', frame: 'plate/sheet.png', size: [375, 298] }),
  rankLabel: label(487, 366, { in: 'infoLayer', anchor: [0, 0.5], text: '本帮名次', fontSize: 20, color: 0x795547 }),
  txtRank: label(814, 366, { in: 'infoLayer', anchor: [1, 0.5], fontSize: 20 }),
  scoreLabel: label(487, 318, { in: 'infoLayer', anchor: [0, 0.5], text: '本帮积分', fontSize: 20, color: 0x795547 }),
  txtScore: label(814, 318, { in: 'infoLayer', anchor: [1, 0.5], fontSize: 20 }),
  numLabel: label(487, 270, { in: 'infoLayer', anchor: [0, 0.5], text: '参战人数', fontSize: 20, color: 0x795547 }),
  txtNum: label(814, 270, { in: 'infoLayer', anchor: [1, 0.5], fontSize: 20 }),
  infoLine: image(650.5, 241, { in: 'infoLayer', frame: 'boardNew/ui_board53.png', size: [327, 4] }),
  gainLabel: label(487, 212, { in: 'infoLayer', anchor: [0, 0.5], text: '我的帮贡', fontSize: 20, color: 0x795547 }),
  txtGX: label(814, 212, { in: 'infoLayer', anchor: [1, 0.5], fontSize: 20 }),
  ownScoreLabel: label(487, 164, {
    in: 'infoLayer',
    anchor: [0, 0.5],
    text: '我的积分',
    fontSize: 20,
    color: 0x795547,
  }),
  txtScoreGX: label(814, 164, { in: 'infoLayer', anchor: [1, 0.5], fontSize: 20 }),
  btnPepoRnak: mainButton(752, 58, { in: 'infoLayer', text: '个人排行' }),
})
