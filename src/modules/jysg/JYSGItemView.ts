import { app, gameData } from '../../core/app'
import { getIntWithUnit } from '../../core/utils/numberTexts'
import type { AchieveTemplateInfo } from '../../data/tables/AchieveTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../../ui/display/NxNode'
import { inList, onPress } from '../../ui/display/onPress'
import { CellDropBagList } from '../../ui/grids/CellDropBagList'
import type { jysgItem } from './JYSGTabPanel.layout'
import { progressText } from './progressText'
import { showClaim } from './showClaim'

const MAX_CELLS = 5
const CELL_GAP = 24
/** From the end of the caption to the icon. */
const ICON_GAP = 15
/** From the middle of the icon to the progress. */
const PROGRESS_GAP = 20
const PROGRESS_WIDTH = 300
const NOTE_GAP = 11
/** Up to this amount, numbers are written in full. */
const WAN = 10_000

/** A task of the quest, with its condition and rewards. */
export class JYSGItemView extends NxNode<typeof jysgItem> {
  protected readonly awards = this.getChildByName('awardPos').addChild(
    new CellDropBagList(MAX_CELLS, { space: CELL_GAP, needBlank: false }),
  )

  constructor(
    protected readonly task: AchieveTemplateInfo,
    moneyIcon: string,
  ) {
    super('jysgItem.ExportJson')
    const { flag, icon_list, id, item_list, title_name } = task
    const amount = item_list[0]?.[1] ?? 0
    const name = this.getChildByName('name')
    const icon = this.getChildByName('moneyIcon')
    name.setString(`${title_name}可领取：${amount > WAN ? getIntWithUnit(amount) : amount}`)
    icon.setFrame(moneyIcon)
    icon.setPositionX(name.x + name.width + ICON_GAP)
    this.awards.setData(icon_list[0]?.[0] ?? 0, gameData.selfPlayerInfo.career)
    this.placeNote()
    showClaim(flag, this.getChildByName('doIt'), this.getChildByName('flag'), 'flagNew/ui_hasGotFlag.png')
    const claim = () => app.selfDataMessageSender.sendChengJiuReward(id)
    onPress(this.getChildByName('doIt'), claim, { ...inList, ignoresSecondTap: true })
  }

  /** Moves the note behind the rewards and hides it if there is no room. */
  private placeNote() {
    const note = this.getChildByName('recommended')
    note.setPositionX(Math.max(note.x, this.getChildByName('awardPos').x + this.awards.width + NOTE_GAP))
    note.setVisible(this.awards.cells.length < MAX_CELLS)
  }

  /** Shows the progress behind the caption. */
  protected showProgress(done: number, needed: number) {
    const place = this.getChildByName('progressPos')
    place.setPositionX(this.getChildByName('moneyIcon').x + PROGRESS_GAP)
    place.addChild(app.uiFactory.newRichLabel(PROGRESS_WIDTH, progressText(done, needed), COLORTYPE.darkBrown))
  }
}
