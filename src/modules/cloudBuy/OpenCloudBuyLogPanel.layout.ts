import { emptySign, image, label, layout, node, popup, tileContainer } from '../../ui/layout/layout'

const head = (x: number, text: string) => label(x, 468, { fontSize: 20, color: 0x795547, text })

/** The drawn grand prizes, the latest first. */
export const openCloudBuyLogPanel = popup('openCloudBuyLogPanel.ExportJson', [880, 550], '中奖记录', {
  headBg: image(440, 468, { frame: 'plate/foot.png', size: [803, 40] }),
  thLabel_0: head(138, '奖励'),
  thLabel_1: head(400, '开奖时间'),
  thLabel_2: head(670, '获奖玩家'),
  ScrollView__1: tileContainer(38.5, 30, { size: [813, 412] }),
  ...emptySign(445, 236, 'noRecords.png', '无大奖信息'),
})

/** Includes the gap to the next row. */
export const openCloudBuyLogItemView = layout('openCloudBuyLogItemView.ExportJson', [813, 146], {
  bg: image(401.5, 70.5, { frame: 'plate/row.png', size: [803, 141] }),
  cell: node(56.5, 27.5, { size: [86, 86] }),
  timeLabel: label(361.5, 70.5, { fontSize: 20 }),
  nameLabel: label(631.5, 70.5, { fontSize: 22, maxWidth: 310 }),
})
