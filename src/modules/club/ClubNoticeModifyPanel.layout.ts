import { image, label, mainButton, popup } from '../../ui/layout/layout'

export const clubNoticeModifyPanel = popup('clubNoticeModifyPanel.ExportJson', [523, 402], '修改公告', {
  noticeBg: image(261.5, 250, { frame: 'boardNew/ui_board2.png', size: [439, 180] }),
  noticeLabel: label(16, 174, {
    in: 'noticeBg',
    anchor: [0, 1],
    fontSize: 20,
    color: 0xf3ebdf,
    align: 'left',
    box: [407, 0],
  }),
  freeCaption: label(254, 126, { anchor: [1, 0.5], fontSize: 20, color: 0x795547, text: '今日免费次数' }),
  freeCount: label(266, 126, { anchor: [0, 0.5], fontSize: 20 }),
  okBtn: mainButton(261.5, 58, { text: '确定' }),
})
