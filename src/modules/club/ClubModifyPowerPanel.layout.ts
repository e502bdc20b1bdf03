import { checkBox, image, label, mainButton, popup } from '../../ui/layout/layout'

/** Rows are 40 apart, so that the lower two can move to the places of the upper two. */
const y = (row: number) => 318 - 40 * row
const line = (row: number) => image(280, y(row) - 20, { frame: 'boardNew/ui_board53.png', size: [476, 4] })
const box = (row: number) => checkBox(52, y(row), {})
const post = (row: number, text: string) => label(104, y(row), { anchor: [0, 0.5], text })
const rights = (row: number, text: string) =>
  label(508, y(row), { anchor: [1, 0.5], fontSize: 18, color: 0x795547, text })

/** The four posts of a guild, the highest first. */
export const clubModifyPowerPanel = popup('clubModifyPowerPanel.ExportJson', [560, 400], '更改职权', {
  tipLabel: label(280, 325, {}),
  lineImg1: line(1),
  lineImg2: line(2),
  lineImg3: line(3),
  lineImg4: line(4),
  checkBox1: box(1),
  checkBox2: box(2),
  checkBox3: box(3),
  checkBox4: box(4),
  powerLabel1: post(1, '帮主'),
  powerLabel2: post(2, '副帮主'),
  powerLabel3: post(3, '长老'),
  powerLabel4: post(4, '帮众'),
  powerDesc1: rights(1, '移交帮派，拥有全部权限'),
  powerDesc2: rights(2, '招收与管理成员，管理仓库'),
  powerDesc3: rights(3, '帮中骨干'),
  powerDesc4: rights(4, '参与帮派活动，领取福利'),
  okBtn: mainButton(280, 58, { text: '确定' }),
})
