import {
  button,
  checkBox,
  emptySign,
  image,
  label,
  layout,
  loadingBar,
  node,
  tileContainer,
} from '../../ui/layout/layout'

const soft = { color: 0x795547 }

/** The list, and below it the activity points or the choice of money for recovering rewards. */
export const dailyTabPanel = layout('dailyTabPanel.ExportJson', [1200, 720], {
  itemContainer__1: tileContainer(105, 180, { size: [966, 459] }),
  Panel_everydaydo: node(96, 28, {}),
  Panel_findback: node(105, 28, { visible: false }),
  ...emptySign(588, 366, 'noGoods.png', '近日的收益一样没落下，无需找回'),
  CheckBox_bangyuan: checkBox(0, 35, { in: 'Panel_findback', text: '绑元找回', fontSize: 20, ...soft }),
  CheckBox_money: checkBox(180, 35, { in: 'Panel_findback', text: '铜钱找回', fontSize: 20, ...soft }),
  btn_jiesao: button(943, 35, { in: 'Panel_findback', frame: 'iconNew/ui_iconImg2.png' }),
})

/** y of the bar with its boxes. */
const middle = 70
/** y of the texts above the bar. */
const above = 125
const xOf = (place: number) => 272 + 133 * place
const box = (place: number, base: number) =>
  image(xOf(place), middle, { outPic: `daily/rewardbg${base}.png`, size: [76, 76] })
const flag = (place: number) =>
  image(xOf(place), middle, { frame: 'flagNew/ui_hasGotFlag.png', scale: 0.8, visible: false })
const points = (place: number) => label(xOf(place), above, { fontSize: 18, ...soft })

/** The calendar, the remaining offline training time, and the activity points with their boxes. */
export const dailyLivenessView = layout('dailyLivenessView.ExportJson', [984, 148], {
  line: image(492, 146, { frame: 'boardNew/ui_board53.png', size: [966, 4] }),
  btn_date: button(56, 74, { outPic: 'daily/datebg.png', size: [72, 80] }),
  offlineTitle: label(162, above, { fontSize: 18, ...soft, text: '离线挂机' }),
  Image_33: image(162, 92, { outPic: 'daily/timebg.png', size: [116, 34] }),
  lable_time: label(162, 92, { fontSize: 20, maxWidth: 104 }),
  btn_addtime: button(162, 46, { frame: 'btnNew/ui_addBtn.png', scale: 0.86 }),

  barBack: image(305, 69.5, { anchor: [0, 0.5], frame: 'barNew/ui_expBack0.png', size: [668, 19] }),
  bar: loadingBar(305, middle, { anchor: [0, 0.5], frame: 'barNew/ui_expBack1.png', size: [668, 18], percent: 0 }),
  rewardbg1: box(0, 1),
  rewardbg2: box(1, 2),
  rewardbg3: box(2, 2),
  rewardbg4: box(3, 3),
  rewardbg5: box(4, 4),
  rewardbg6: box(5, 4),
  lbl_curhuoyue: label(xOf(0), middle, { fontSize: 26, color: 0xfff6e0, shadow: true, maxWidth: 60 }),
  todayTitle: label(xOf(0), above, { fontSize: 18, ...soft, text: '今日活跃' }),
  hasflag1: flag(1),
  hasflag2: flag(2),
  hasflag3: flag(3),
  hasflag4: flag(4),
  hasflag5: flag(5),
  lbl_degree1: points(1),
  lbl_degree2: points(2),
  lbl_degree3: points(3),
  lbl_degree4: points(4),
  lbl_degree5: points(5),
})
