import { specimen } from '../../gallery/gallery'
import { onBoard } from '../../gallery/onBoard'
import { NxNode } from '../display/NxNode'
import { ComboBox } from './ComboBox'
import { DragNumTools } from './DragNumTools'
import { HelpView } from './HelpView'
import { InputLabelController } from './InputLabelController'
import { InputLabelControllerII } from './InputLabelControllerII'
import { SlideButtonItem } from './SlideButtonItem'

specimen('DragNumTools', 'looks', () => {
  const pieces = new DragNumTools()
  pieces.setData({ total: 99, start: 40 })
  const level = new DragNumTools({ asLevel: true })
  level.setData({ total: 700, start: 700 })
  const volume = new DragNumTools({ showButtons: false, width: 456 })
  volume.setData({ total: 100, lowest: 0, start: 0 })
  for (const tool of [pieces, level]) tool.setPosition(60, 0)
  return onBoard(pieces, level, volume)
})

specimen('ComboBox', 'closed and open', () => {
  const [closed, open] = [0, 1].map(() => new ComboBox(['全部', '长枪手', '重炮手', '弓箭手']))
  open?.setCurrentItem(1)
  open?.setPosition(200, 76)
  open?.showComboBox(true)
  return onBoard(...[closed, open].filter((box) => box !== undefined))
})

specimen('SlideButtonItem', 'off and on', () => onBoard(new SlideButtonItem(), new SlideButtonItem(true)))
specimen('HelpView', 'icon', () => onBoard(new HelpView('每日零点刷新次数。')))

specimen('InputLabelController', 'fields', () => {
  const rows = [0, 1, 2].map(() => new NxNode())
  const [empty, short, long] = rows
  const area = { x: 0, y: 0, width: 300, height: 40 }
  if (empty) new InputLabelController(empty, area, { placeHolder: '请输入昵称' })
  if (short) new InputLabelController(short, area, { maxLength: 50 }).setString('江湖路远，且行且珍惜。')
  if (long) new InputLabelControllerII(long, area, { maxLength: 100 }).setString('江湖路远，且行且珍惜。'.repeat(4))
  return onBoard(...rows)
})
