import { app, gameData } from '../../../core/app'
import { say } from '../../../core/say'
import { formatNumToWan } from '../../../core/utils/numberTexts'
import type { GongfaTemplateInfo } from '../../../data/tables/GongfaTemplateInfo'
import { COLORTYPE } from '../../../data/types/ColorType'
import { PROPERTYTYPE } from '../../../data/types/PropertyType'
import { inList, onPress } from '../../../ui/display/onPress'
import { setNxBtnEnabled } from '../../../ui/display/setNxBtnEnabled'
import { NxBaseTabPanel } from '../../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../../ui/panels/TabPlace'
import { legibleColor } from '../../../ui/text/legibleColor'
import type { ClubModule } from '../ClubModule'
import { ClubGongfaItem } from './ClubGongfaItem'
import type { clubGongfaPanel } from './ClubGongfaPanel.layout'

/** Members learn guild skills here, level by level, for their contributions. */
export class ClubGongfaPanel extends NxBaseTabPanel<ClubModule, typeof clubGongfaPanel> {
  private readonly rows = gameData.clubInfo.gongfaAttrIdList.map((id, i) => new ClubGongfaItem(id, i + 1))
  /** `undefined` until the server has sent the levels. */
  private chosen: ClubGongfaItem | undefined

  constructor(place: TabPlace<ClubModule>) {
    super(place, 'clubGongfaPanel.ExportJson')
    const { clubInfo, selfPlayerInfo, eventTypes } = gameData
    for (const row of this.rows) {
      onPress(row, () => this.choose(row), inList)
      this.getChildByName('listView__1').pushItem(row)
    }
    onPress(this.getChildByName('upBtn'), () => this.raise())
    this.listen(clubInfo, eventTypes.club_gongfaInfo_update, this.onLevels)
    // The player's contributions may have grown.
    this.listen(clubInfo, eventTypes.club_selfDataUpdate, this.updateView)
    this.listen(selfPlayerInfo, eventTypes.playerInfo_levelUpdate, this.updateView)
    app.clubMessageSender.sendGongfaDataGet()
  }

  private onLevels() {
    if (this.chosen) this.updateView()
    else this.choose(this.rows[0])
  }
  private choose(row: ClubGongfaItem | undefined) {
    if (!row || row === this.chosen) return
    this.chosen?.setSelect(false)
    row.setSelect(true)
    this.chosen = row
    this.getChildByName('manImg').loadOutPic(`club/clubGongfa${row.number}.png`)
    this.getChildByName('nameImg').loadOutPic(`club/clubGongfaName${row.number}.png`)
    this.updateView()
  }

  private updateView() {
    for (const row of this.rows) row.updateView()
    if (this.chosen) this.updateContent(this.chosen.attributeId)
  }
  private updateContent(attributeId: number) {
    const { clubInfo, templates } = gameData
    const level = clubInfo.gongfaAttrList.get(attributeId) ?? 0
    const next = templates.gongfaTemplateList.getItem(level + 1)
    const gainAt = (row: GongfaTemplateInfo | undefined) =>
      `${PROPERTYTYPE.getPropertyName(attributeId)}+${row?.propList[attributeId] ?? 0}`
    const present = level ? gainAt(templates.gongfaTemplateList.getItem(level)) : '未开启'
    this.getChildByName('curLevelTip').setString(present)
    this.getChildByName('next').setVisible(next !== undefined)
    const button = this.getChildByName('upBtn')
    button.setCaption(next ? '升级技能' : '已满级')
    setNxBtnEnabled(button, next !== undefined)
    if (!next) return
    this.getChildByName('nextLevelTip').setString(gainAt(next))
    this.showCost(next.cost)
  }
  private showCost(cost: number) {
    const own = gameData.selfPlayerInfo.moneyInfo.clubContribution ?? 0
    const ownLabel = this.getChildByName('myNeedCount')
    const costLabel = this.getChildByName('nextNeedCount')
    ownLabel.setString(formatNumToWan(own, 1))
    ownLabel.setColor(legibleColor(own >= cost ? COLORTYPE.green : COLORTYPE.red, COLORTYPE.brown))
    costLabel.setString(`/${formatNumToWan(cost, 1)}`)
    costLabel.setPositionX(ownLabel.x + ownLabel.width)
  }

  private raise() {
    const { chosen } = this
    if (!chosen) return
    const { attributeId, needLevel } = chosen
    const { clubInfo, selfPlayerInfo } = gameData
    if (selfPlayerInfo.level < needLevel) say('等级不足')
    else if (!clubInfo.canRaiseGongfa(attributeId)) say('帮贡不足，无法升级')
    else clubInfo.gongfaRequest.send(() => app.clubMessageSender.sendClubGongFaUp(attributeId))
  }
}
