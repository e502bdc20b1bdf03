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
const [name, career, level, power, answers] = [110, 260, 370, 490, 676]
const left = 38
const head = (x: number, text: string) => label(left + x, 474, { fontSize: 20, color: 0x795547, text })
const cell = (x: number, maxWidth = 0) => label(x, 31, { fontSize: 20, maxWidth })

export const teamApplyListPanel = popup('teamApplyListPanel.ExportJson', [880, 550], '申请列表', {
  headBg: image(440, 474, { frame: 'plate/foot.png', size: [804, 40] }),
  head0: head(name, '玩家'),
  head1: head(career, '职业'),
  head2: head(level, '等级'),
  head3: head(power, '战力'),
  head4: head(answers, '操作'),
  scrollView__1: tileContainer(left, 104, { size: [804, 348] }),
  ...emptySign(440, 260, 'noOne.png', '暂无申请'),
  checkBoxBtn: button(60, 58, { frame: 'btnNew/ui_checkBox1.png' }),
  checkBoxTips: label(88, 58, { anchor: [0, 0.5], fontSize: 20, color: 0x795547, text: '自动同意' }),
  allRefuseBtn: secondButton(331, 58, { text: '全部拒绝' }),
  allAgreeBtn: mainButton(549, 58, { text: '全部同意' }),
})

export const teamApplyItem = layout('teamApplyItem.ExportJson', [804, 62], {
  bgImg: image(402, 31, { outPic: 'ui_clubImg1.png', size: [804, 62] }),
  nickName: cell(name, 190),
  jobLabel: cell(career),
  levelLevel: cell(level),
  battlePower: label(power + 50, 31, { anchor: [1, 0.5], fontSize: 20 }),
  refuseBtn: button(answers - 61, 31, { frame: 'btnNew/ui_btn2_2.png', size: [110, 48], text: '拒绝' }),
  agreeBtn: button(answers + 61, 31, { frame: 'btnNew/ui_btn2_2.png', size: [110, 48], text: '同意' }),
})
