import { button, image, label, layout } from '../../ui/layout/layout'

/** y of a row, from the top. */
const rowY = (i: number) => 348 - 78 * i
const plate = (i: number) => image(310, rowY(i), { frame: 'plate/row.png', size: [620, 72] })
const title = (i: number, text: string) => label(24, rowY(i), { anchor: [0, 0.5], text, fontSize: 22 })
const note = (i: number, text: string) =>
  label(132, rowY(i), { anchor: [0, 0.5], align: 'left', fontSize: 18, color: 0x795547, box: [384, 0], text })
const toggle = (i: number) => button(564, rowY(i), { frame: 'btnNew/ui_btn103.png' })

export const settingAFKScrollPanelTest = layout('settingAFKScrollPanelTest.ExportJson', [620, 384], {
  autoBuyBackPlate: plate(0),
  autoBuyBackTitle: title(0, '自动买活'),
  autoBuyBackLabel: note(0, '挂机时死亡，自动扣除20元宝(绑元优先)立即原地复活'),
  autoBuyBackBtn: toggle(0),

  autoJoinTeamPlate: plate(1),
  autoJoinTeamTitle: title(1, '脱机组队'),
  autoJoinTeamLabel: note(1, '离线挂机时，附近有离线挂机队伍则自动进入；附近没有离线挂机队伍则自动创建离线挂机队伍'),
  autoJoinTeamBtn: toggle(1),

  autoSwallowPlate: plate(2),
  autoSwallowTitle: title(2, '自动熔炼'),
  autoSwallowLabel: note(2, '背包＜5格时自动熔炼评分低于身上的紫色0星装备'),
  autoSwallowBtn: toggle(2),

  autoSellPlate: plate(3),
  autoSellTitle: title(3, '自动出售'),
  autoSellLabel: note(3, '背包＜5格时自动出售绿蓝装备'),
  autoSellBtn: toggle(3),

  fightValuePlate: plate(4),
  fightValueTitle: title(4, '怒气技能'),
  fightValueLabel: note(4, '怒气满时自动释放怒气技能'),
  fightValueBtn: toggle(4),
})
