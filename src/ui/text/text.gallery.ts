import { app } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { specimen } from '../../gallery/gallery'
import { onBoard } from '../../gallery/onBoard'

specimen('NxLabel', 'sizes', () =>
  onBoard(
    ...[16, 18, 20, 22, 24, 28].map((size) => {
      const label = app.uiFactory.newNxLabel(size, size > 22)
      label.setAnchorPoint(0, 0.5)
      label.setString(`${size}：江湖路远，且行且珍惜。Level 99+`)
      return label
    }),
  ),
)

specimen('RichLabel', 'colors, links and faces', () => {
  const texts = [
    '[0xff7200]青衫客[-]在[0x04c416]听雨楼[-]击败了{3$103$0$守门人$7$0$0$0}，得到绝世宝剑一把#aa#ab。',
    '江湖路远，且行且珍惜。'.repeat(4),
  ]
  const labels = texts.map((text) => app.uiFactory.newRichLabel(440, text))
  return onBoard(...labels)
})

specimen('NxTextField', 'empty and filled', () => {
  const fields = ['', '云中鹤', '太长的文字在这里只露出末尾或者开头的一部分'].map((text) => {
    const field = app.uiFactory.newNxTextField({ width: 300, height: 36 }, 30, 22, COLORTYPE.textBrown)
    field.setString(text)
    return field
  })
  return onBoard(...fields)
})
