import { emptySign, image, label, layout, popup, sprite, tileContainer } from '../../ui/layout/layout'

// x of the columns, from the left end of the rows.
const columnX = { place: 90, name: 380, value: 690 }
const left = 28
const head = (x: number, text = '') => label(left + x, 468, { fontSize: 20, color: 0x795547, text })

export const actOpenActivityRankPanel = popup('actOpenActivityRankPanel.ExportJson', [880, 550], '', {
  headBg: image(440, 468, { frame: 'plate/foot.png', size: [824, 40] }),
  titleLabel1: head(columnX.place, '排行'),
  titleLabel2: head(columnX.name, '角色'),
  titleLabel3: head(columnX.value),
  itemLayer__1: tileContainer(left, 76, { size: [824, 372] }),
  ...emptySign(440, 244, 'noTeamImg.png', '暂无排名'),
  ownLine: image(440, 70, { frame: 'boardNew/ui_board53.png', size: [796, 4] }),
  ownCaption: label(left + columnX.place, 42, { fontSize: 20, color: 0x795547, text: '我的排名' }),
  selfRankTipsLabel: label(left + columnX.place + 60, 42, { anchor: [0, 0.5], color: 0x64312c }),
})

export const actOpenActivityRankItem = layout('actOpenActivityRankItem.ExportJson', [824, 65], {
  borad: image(412, 32.5, { outPic: 'ui_clubImg1.png', size: [824, 65] }),
  rankImg: sprite(columnX.place, 32.5, { scale: 0.75 }),
  rankLabel: label(columnX.place, 32.5, { fontSize: 20 }),
  nameLabel: label(columnX.name, 32.5, { fontSize: 20, maxWidth: 260 }),
  levelLabel: label(columnX.value, 32.5, { fontSize: 20 }),
})
