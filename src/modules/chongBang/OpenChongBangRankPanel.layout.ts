import { emptySign, image, label, layout, popup, sprite, tileContainer } from '../../ui/layout/layout'

// x of the columns, from the left end of the rows.
const [place, name, value] = [90, 380, 690]
const left = 28
const head = (x: number, text = '') => label(left + x, 468, { fontSize: 20, color: 0x795547, text })

export const actOpenActivityRankPanel = popup('actOpenActivityRankPanel.ExportJson', [880, 550], '', {
  headBg: image(440, 468, { frame: 'plate/foot.png', size: [824, 40] }),
  titleLabel1: head(place, '排行'),
  titleLabel2: head(name, '角色'),
  titleLabel3: head(value),
  itemLayer__1: tileContainer(left, 76, { size: [824, 372] }),
  ...emptySign(440, 244, 'noTeamImg.png', '暂无排名'),
  ownLine: image(440, 70, { frame: 'boardNew/ui_board53.png', size: [796, 4] }),
  ownCaption: label(left + place, 42, { fontSize: 20, color: 0x795547, text: '我的排名' }),
  selfRankTipsLabel: label(left + place + 60, 42, { anchor: [0, 0.5], color: 0x64312c }),
})

export const actOpenActivityRankItem = layout('actOpenActivityRankItem.ExportJson', [824, 65], {
  borad: image(412, 32.5, { outPic: 'ui_clubImg1.png', size: [824, 65] }),
  rankImg: sprite(place, 32.5, { scale: 0.75 }),
  rankLabel: label(place, 32.5, { fontSize: 20 }),
  nameLabel: label(name, 32.5, { fontSize: 20, maxWidth: 260 }),
  levelLabel: label(value, 32.5, { fontSize: 20 }),
})
