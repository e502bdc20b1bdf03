import { button, image, label, layout, node, sprite } from '../../ui/layout/layout'

const soft = { anchor: [0, 0.5] as [number, number], fontSize: 20, color: 0x795547 }
const value = { anchor: [0, 0.5] as [number, number], fontSize: 20 }
/** y of the three lines next to the icon, and x of the button. */
const lineY = { first: 88, second: 57, third: 27 }
const right = 401

/** The parts that both lists share. */
const activity = {
  bg: image(240, 57.5, { frame: 'plate/row.png', size: [480, 115] }),
  cellLayer: node(10, 14.5, {}),
  icon: sprite(43, 43, { in: 'cellLayer' }),
  lock: image(53, 57.5, { outPic: 'daily/lock.png', size: [56, 56], visible: false }),
  lbl_name: label(108, lineY.first, { anchor: [0, 0.5], fontSize: 22, maxWidth: 140 }),
  lbl_open_time: label(right, lineY.first, { fontSize: 18, color: 0x795547, maxWidth: 146 }),
  warningLabel: label(108, lineY.second, { ...soft, text: '次数' }),
  lbl_cishu: label(158, lineY.second, value),
  warningLabel_0: label(108, lineY.third, { ...soft, text: '活跃' }),
  lbl_huoyue: label(158, lineY.third, value),
  iscomplete: sprite(right, 38, { frame: 'flagNew/ui_isDone.png', visible: false }),
  btn_go: button(right, 38, { frame: 'btnNew/ui_btn72.png', fontSize: 22 }),
}

export const dailyTabItemView = layout('dailyTabItemView.ExportJson', [480, 115], {
  ...activity,
  lbl_name_0: label(232, lineY.second, { ...soft, text: '积分', visible: false }),
  lbl_jifen: label(282, lineY.second, { ...value, visible: false }),
})

/** An activity at a fixed time. */
export const dailyTabItemView1 = layout('dailyTabItemView1.ExportJson', [480, 115], {
  ...activity,
  btn_go: button(right, 38, { frame: 'btnNew/ui_btn2_1.png', fontSize: 22 }),
})

const place = (i: number) => node(39 + 75 * i, 42, {})
/** A missed activity, with the price above the button. */
export const dailyTabItemView2 = layout('dailyTabItemView2.ExportJson', [480, 115], {
  rescover_bg: image(240, 57.5, { frame: 'plate/row.png', size: [480, 115] }),
  cellLayer1: place(0),
  cellLayer2: place(1),
  cellLayer3: place(2),
  cellLayer4: place(3),
  moneybg: sprite(right - 44, 69, { scale: 0.8 }),
  price: label(right - 24, 69, { anchor: [0, 0.5], fontSize: 20, maxWidth: 90 }),
  iscomplete: sprite(right, 38, { frame: 'flagNew/ui_isDone.png', visible: false }),
  btn_go: button(right, 30, { frame: 'btnNew/ui_btn72.png', fontSize: 22 }),
})
