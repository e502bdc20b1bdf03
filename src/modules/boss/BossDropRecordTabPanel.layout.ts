import { emptySign, image, label, layout, node, sprite, tileContainer } from '../../ui/layout/layout'

/** x of both columns, from the left end of the rows. */
const columnX = { time: 24, message: 200 }
const left = 99
const head = (x: number, text: string) =>
  label(left + x, 604, { anchor: [0, 0.5], fontSize: 20, color: 0x795547, text })

export const bossDropRecordPanel = layout('bossDropRecordPanel.ExportJson', [1200, 720], {
  ImageView_bg: image(588, 337.5, { frame: 'plate/sheet.png', size: [984, 603] }),
  headBg: image(588, 604, { frame: 'plate/foot.png', size: [978, 64] }),
  head0: head(columnX.time, '时间'),
  head1: head(columnX.message, '战况'),
  list: tileContainer(left, 39, { size: [978, 533] }),
  ...emptySign(588, 306, 'noRecords.png', '暂无掉落记录'),
})

export const bossDropRecordItem = layout('bossDropRecordItem.ExportJson', [978, 65], {
  bg: image(487, 32.5, { outPic: 'boss/dropRecordItemBack.png', size: [974, 65] }),
  Label_date: label(columnX.time, 32.5, { anchor: [0, 0.5], fontSize: 18, color: 0x795547 }),
  Label_msg: node(columnX.message, 20, {}),
  ImageView_toTop: sprite(930, 32.5, { outPic: 'boss/rareFlag.png', scale: 0.8, visible: false }),
})
