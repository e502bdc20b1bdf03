import { button, image, label, layout, tileContainer, title } from '../../ui/layout/layout'

const left = 124
/** x of a column. Monday is 1. The times are on the left. */
const columnOf = (day: number) => 182 + 101 * day
const time = 178
const head = (x: number, text: string) => label(x, 480, { fontSize: 20, color: 0x795547, text })
const cell = (x: number) => label(x - left, 31.5, { fontSize: 18, maxWidth: 95 })

/** The activities of the week, one row per time. Today's column is marked. */
export const zhaoLiView = layout('zhaoLiView.ExportJson', [1063, 550], {
  bg: image(531.5, 275, { outPic: 'ui_panelBg1.png', size: [880, 550] }),
  titleLabel: title(531.5, 525, '活动周历'),
  closeBtn: button(943.5, 522, { frame: 'btnNew/ui_closeBtn.png' }),
  headBg: image(531.5, 480, { frame: 'plate/foot.png', size: [815, 32] }),
  Image_28: image(columnOf(1), 261, { outPic: 'daily/ui_daily_select.png', size: [101, 480] }),
  timeTitle: head(time, '时间'),
  dayTitle1: head(columnOf(1), '周一'),
  dayTitle2: head(columnOf(2), '周二'),
  dayTitle3: head(columnOf(3), '周三'),
  dayTitle4: head(columnOf(4), '周四'),
  dayTitle5: head(columnOf(5), '周五'),
  dayTitle6: head(columnOf(6), '周六'),
  dayTitle7: head(columnOf(7), '周日'),
  itemLayer__1: tileContainer(left, 22, { size: [815, 441] }),
})

export const zhaoLiItem = layout('zhaoLiItem.ExportJson', [815, 63], {
  bg: image(407.5, 31.5, { outPic: 'ui_clubImg1.png', size: [815, 63] }),
  timeLabel: label(time - left, 31.5, { fontSize: 20 }),
  Label1: cell(columnOf(1)),
  Label2: cell(columnOf(2)),
  Label3: cell(columnOf(3)),
  Label4: cell(columnOf(4)),
  Label5: cell(columnOf(5)),
  Label6: cell(columnOf(6)),
  Label7: cell(columnOf(7)),
})
