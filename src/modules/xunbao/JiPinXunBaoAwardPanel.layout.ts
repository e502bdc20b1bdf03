import { image, label, layout, mainButton, node, secondButton, sprite, tileContainer } from '../../ui/layout/layout'

const caption = (line: string, text: string) => label(-8, 0, { in: line, anchor: [1, 0.5], text, color: 0xf6dfa4 })
const amount = (line: string) =>
  label(28, 0, { in: line, anchor: [0, 0.5], fontSize: 24, color: 0xf3ebdf, shadow: true })

/** Ten finds are visible. A part of the next one shows that the list scrolls. */
export const jpxbAwardPanel = layout('jpxbAwardPanel.ExportJson', [1200, 720], {
  bgPos: image(600, 340, { outPic: 'commonAwardPanel/awardBack.png', size: [1200, 300] }),
  head0: sprite(600, 450, { outPic: 'commonAwardPanel/award1.png' }),
  head2: sprite(600, 560, { outPic: 'congratulation.png' }),
  itemListView__1: tileContainer(42, 305, { size: [1158, 110], direction: 'horizontal' }),
  points: node(600, 240, {}),
  descLabel: caption('points', '获得积分'),
  pointsIcon: sprite(10, 0, { in: 'points', frame: 'iconNew/ui_xunBaoJiFen.png' }),
  scoreLabel: amount('points'),
  stones: node(600, 240, {}),
  stoneDescLabel: caption('stones', '获得龙纹石'),
  stoneIcon: sprite(10, 0, { in: 'stones', frame: 'iconNew/ui_longWenShi.png' }),
  stoneLabel: amount('stones'),
  outBtn: secondButton(491, 130, { text: '离开' }),
  againBtn: mainButton(709, 130, { text: '再寻一次' }),
})

export const jpxbAwardItem = layout('jpxbAwardItem.ExportJson', [105, 110], { cell: node(18, 12, {}) })
