import {
  button,
  emptySign,
  image,
  label,
  layout,
  mainButton,
  popup,
  secondButton,
  tileContainer,
} from '../../ui/layout/layout'

/** x of the columns, from the left end of the rows. */
const columnX = { name: 110, career: 260, level: 370, power: 490, answers: 676 }
const left = 38
const head = (x: number, text: string) => label(left + x, 474, { fontSize: 20, color: 0x795547, text })
const cell = (x: number, maxWidth = 0) => label(x, 31, { fontSize: 20, maxWidth })

export const teamApplyListPanel = popup('teamApplyListPanel.ExportJson', [880, 550], '申请列表', {
  headBg: image(440, 474, { frame: 'plate/foot.png', size: [804, 40] }),
  head0: head(columnX.name, '玩家'),
  head1: head(columnX.career, '职业'),
  head2: head(columnX.level, '等级'),
  head3: head(columnX.power, '战力'),
  head4: head(columnX.answers, '操作'),
  scrollView__1: tileContainer(left, 104, { size: [804, 348] }),
  ...emptySign(440, 260, 'noOne.png', '暂无申请'),
  checkBoxBtn: button(60, 58, { frame: 'btnNew/ui_checkBox1.png' }),
  checkBoxTips: label(88, 58, { anchor: [0, 0.5], fontSize: 20, color: 0x795547, text: '自动同意' }),
  allRefuseBtn: secondButton(331, 58, { text: '全部拒绝' }),
  allAgreeBtn: mainButton(549, 58, { text: '全部同意' }),
})

export const teamApplyItem = layout('teamApplyItem.ExportJson', [804, 62], {
  bgImg: image(402, 31, { outPic: 'ui_clubImg1.png', size: [804, 62] }),
  nickName: cell(columnX.name, 190),
  jobLabel: cell(columnX.career),
  levelLevel: cell(columnX.level),
  battlePower: label(columnX.power + 50, 31, { anchor: [1, 0.5], fontSize: 20 }),
  refuseBtn: button(columnX.answers - 61, 31, { frame: 'btnNew/ui_btn2_2.png', size: [110, 48], text: '拒绝' }),
  agreeBtn: button(columnX.answers + 61, 31, { frame: 'btnNew/ui_btn2_2.png', size: [110, 48], text: '同意' }),
})
