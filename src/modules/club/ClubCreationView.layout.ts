import { image, label, mainButton, popup, secondButton } from '../../ui/layout/layout'

const caption = (y: number, text: string) => label(42, y, { anchor: [0, 0.5], fontSize: 20, color: 0x795547, text })

/** Name and first notice of a guild, and two ways to pay. */
export const clubCreationView = popup('clubCreationView.ExportJson', [560, 500], '创建帮派', {
  nameCaption: caption(412, '帮派名称'),
  clubName: image(336, 412, { frame: 'boardNew/ui_board2.png', size: [364, 46] }),
  noticeCaption: caption(364, '帮派公告'),
  clubNoticeBg: image(280, 254, { frame: 'boardNew/ui_board2.png', size: [476, 180] }),
  clubNotice_1: label(16, 168, {
    in: 'clubNoticeBg',
    anchor: [0, 1],
    fontSize: 20,
    color: 0xf3ebdf,
    align: 'left',
    box: [444, 0],
  }),
  tipLabel: label(280, 128, { fontSize: 20, color: 0x795547 }),
  tongbiPayBtn: secondButton(171, 58, { text: '铜币创建' }),
  yuanbaoPayBtn: mainButton(389, 58, { text: '元宝创建' }),
})
