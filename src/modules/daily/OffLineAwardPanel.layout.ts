import { image, label, mainButton, popup, secondButton } from '../../ui/layout/layout'

const columnX = { caption: 42, value: 152 }
/** y of a line, from the top. Equipment may take two lines. */
const lineY = (line: number) => 320 - 35 * line
const title = (line: number, text: string) =>
  label(columnX.caption, lineY(line), { anchor: [0, 0.5], fontSize: 20, color: 0x795547, text })
const content = (line: number) => label(columnX.value, lineY(line), { anchor: [0, 0.5], fontSize: 20, maxWidth: 366 })

/** The gains during the player's absence. */
export const offLineAwardPanel = popup('offLineAwardPanel.ExportJson', [560, 400], '离线收益', {
  label1: title(0, '离线时间'),
  contentLabel1: content(0),
  label2: title(1, '角色等级'),
  contentLabel2: content(1),
  label3: title(2, '获得经验'),
  contentLabel3: content(2),
  label6: title(3, '拾取装备'),
  contentLabel6_1: content(3),
  contentLabel6_2: content(4),
  label5: title(5, '被杀记录'),
  contentLabel5: content(5),
  line: image(280, 104, { frame: 'boardNew/ui_board53.png', size: [476, 4] }),
  offlineBtn: secondButton(171, 58, { text: '挂机设置' }),
  confirmBtn: mainButton(389, 58),
})
