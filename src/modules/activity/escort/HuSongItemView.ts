import { app, gameData } from '../../../core/app'
import { COLORTYPE } from '../../../data/types/ColorType'
import { NxNode } from '../../../ui/display/NxNode'

const NAME_Y = -56
const FONT_SIZE = 20

/** A person who can be escorted. The origin is its middle. */
export class HuSongItemView extends NxNode {
  readonly cell = this.addChild(app.uiFactory.newNxSprite())
  private readonly head = this.addChild(app.uiFactory.newNxSprite())
  private readonly border = this.addChild(app.uiFactory.newNxSprite())
  private readonly nameLabel = this.addChild(app.uiFactory.newNxLabel(FONT_SIZE))

  constructor(readonly index: number) {
    super()
    this.cell.setFrame('cellNew/ui_cellImg1.png')
    this.head.loadOutPic(`husong/huSongHead${index}.png`)
    this.border.loadOutPic(`husong/huSongBorder${index}.png`)
    this.nameLabel.setString(gameData.huSongInfo.getOffer(index).name)
    this.nameLabel.setColor(COLORTYPE.brownWhite)
    this.nameLabel.setPositionY(NAME_Y)
    this.setSelectState(false)
  }

  setSelectState(isSelected: boolean) {
    this.border.setVisible(isSelected)
  }
}
