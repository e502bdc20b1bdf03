import { app, gameData } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { NAMETYPE } from '../../data/types/NameType'
import { ColorMode } from '../../platform/engine/colorModes'
import { NxNode } from '../../ui/display/NxNode'
import { legibleColor } from '../../ui/text/legibleColor'
import type { transferBtn } from './TransferPanel.layout'

const { orange, system, green, grayWhite, brown, white } = COLORTYPE
/** Colors and frames of a locked level, an open one and the selected one. */
const looks = [
  { frame: 'btnNew/ui_btn100.png', nameColor: grayWhite, levelColor: grayWhite, scale: 1 },
  { frame: 'btnNew/ui_btn101.png', nameColor: system, levelColor: green, scale: 1 },
  { frame: 'btnNew/ui_btn102.png', nameColor: orange, levelColor: orange, scale: 1.33 },
] as const
const texts = [
  { name: 'label1', size: 20, maxWidth: 116 },
  { name: 'label2', size: 18, maxWidth: 116 },
] as const

/** A career level with its title and figure. */
export class TransferTabBtn extends NxNode<typeof transferBtn> {
  private readonly head = this.getChildByName('uiPoint1')

  constructor(readonly level: number) {
    super('transferBtn.ExportJson')
    const { career } = gameData.selfPlayerInfo
    this.getChildByName('label1').setString(app.descriptionTable.getDescription(`zhuan${career}name${level}`))
    this.getChildByName('label2').setString(`${NAMETYPE.toChineseNumber(level)}转`)
    this.head.loadOutPic(`transferHead/transferHead${level}${career}.png`)
  }

  /** 0 = locked, 1 = open, 2 = selected. */
  setSelect(state: 0 | 1 | 2) {
    const { frame, nameColor, levelColor, scale } = looks[state]
    this.getChildByName('selectBg').setFrame(frame)
    this.getChildByName('selectBg').setScale(scale)
    // A larger font keeps the texts sharp, unlike scaling.
    for (const { name, size, maxWidth } of texts) {
      const label = this.getChildByName(name)
      label.setFontSize(size * scale)
      label.setMaxWidth(maxWidth * scale)
      label.setScale(1 / scale)
    }
    const ground = state ? brown : white
    this.getChildByName('label1').setColor(legibleColor(nameColor, ground))
    this.getChildByName('label2').setColor(legibleColor(levelColor, ground))
    this.head.setColorMode(state ? ColorMode.normal : ColorMode.gray)
  }
}
