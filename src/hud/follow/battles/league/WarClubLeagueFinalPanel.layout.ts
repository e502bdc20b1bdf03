import { image, label, mainButton, popup } from '../../../../ui/layout/layout'

export const warClubLeagueFinalPanel = popup('warClubLeagueFinalPanel.ExportJson', [880, 550], '联赛结算', {
  rankLabel: label(440, 462, { text: '本帮今日名次', fontSize: 20, color: 0x795547 }),
  txtRank: label(440, 422, { fontSize: 40 }),
  txtRank1: label(440, 376, { fontSize: 20 }),

  clubsBg: image(234, 222, { frame: 'plate/sheet.png', size: [400, 252] }),
  clubsTitle: label(234, 322, { text: '今日四强', fontSize: 20, color: 0x795547 }),
  txtClubName0: label(66, 278, { anchor: [0, 0.5], fontSize: 20 }),
  txtScore0: label(402, 278, { anchor: [1, 0.5], fontSize: 20 }),
  txtClubName1: label(66, 230, { anchor: [0, 0.5], fontSize: 20 }),
  txtScore1: label(402, 230, { anchor: [1, 0.5], fontSize: 20 }),
  txtClubName2: label(66, 182, { anchor: [0, 0.5], fontSize: 20 }),
  txtScore2: label(402, 182, { anchor: [1, 0.5], fontSize: 20 }),
  txtClubName3: label(66, 134, { anchor: [0, 0.5], fontSize: 20 }),
  txtScore3: label(402, 134, { anchor: [1, 0.5], fontSize: 20 }),

  ownBg: image(646, 222, { frame: 'plate/sheet.png', size: [392, 252] }),
  txtScore: label(646, 322, { fontSize: 20 }),
  winsLabel: label(474, 278, { anchor: [0, 0.5], text: '获胜', fontSize: 20, color: 0x795547 }),
  txtHuo: label(626, 278, { anchor: [1, 0.5], fontSize: 20 }),
  streakLabel: label(666, 278, { anchor: [0, 0.5], text: '连胜', fontSize: 20, color: 0x795547 }),
  txtLian: label(818, 278, { anchor: [1, 0.5], fontSize: 20 }),
  killLabel: label(474, 230, { anchor: [0, 0.5], text: '击杀', fontSize: 20, color: 0x795547 }),
  txtKill: label(626, 230, { anchor: [1, 0.5], fontSize: 20 }),
  gainLine: image(646, 206, { frame: 'boardNew/ui_board53.png', size: [344, 4] }),
  expLabel: label(474, 182, { anchor: [0, 0.5], text: '获得经验', fontSize: 20, color: 0x795547 }),
  txtExp: label(818, 182, { anchor: [1, 0.5], fontSize: 20 }),
  bangGongLabel: label(474, 134, { anchor: [0, 0.5], text: '获得帮贡', fontSize: 20, color: 0x795547 }),
  txt_banggong: label(818, 134, { anchor: [1, 0.5], fontSize: 20 }),

  btnDo: mainButton(440, 54, { text: '确定' }),
})
