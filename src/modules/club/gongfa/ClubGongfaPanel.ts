import { app, gameData } from '../../../core/app'
import { OneRequest } from '../../../core/OneRequest'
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

/** What a full skill has no more. */
const nextNames = [
  'nextLevelDesc',
  'nextLevelTip',
  'nextLvValue',
  'tipLabel',
  'banggongIcon',
  'myNeedCount',
  'nextNeedCount',
] as const

type Pair = readonly ['curLevelTip' | 'nextLevelTip' | 'myNeedCount', 'curLvValue' | 'nextLvValue' | 'nextNeedCount']

/** The skills that members learn level by level for what they have contributed to the guild. */
export class ClubGongfaPanel extends NxBaseTabPanel<ClubModule, typeof clubGongfaPanel> {
  private readonly rows = gameData.clubInfo.gongfaAttrIdList.map((id, i) => new ClubGongfaItem(id, i + 1))
  /** None before the server has told the levels. */
  private chosen: ClubGongfaItem | undefined
  private readonly request = new OneRequest()

  constructor(place: TabPlace<ClubModule>) {
    super(place, 'clubGongfaPanel.ExportJson')
    const { clubInfo, eventTypes } = gameData
    for (const row of this.rows) {
      onPress(row, () => this.choose(row), inList)
      this.getChildByName('listView__1').pushItem(row)
    }
    onPress(this.getChildByName('upBtn'), () => this.raise())
    this.listen(clubInfo, eventTypes.club_gongfaInfo_update, this.onLevels)
    // Contributions may have grown.
    this.listen(clubInfo, eventTypes.club_selfDataUpdate, this.updateView)
    app.clubMessageSender.sendGongfaDataGet()
  }

  private onLevels() {
    this.request.answered()
    this.chosen ??= this.rows[0]
    this.updateView()
  }
  private choose(row: ClubGongfaItem) {
    this.chosen = row
    this.updateView()
  }

  private updateView() {
    for (const row of this.rows) {
      row.updateView()
      row.setSelect(row === this.chosen)
    }
    if (this.chosen) this.updateContent(this.chosen)
  }
  private updateContent({ attributeId, number }: ClubGongfaItem) {
    const { clubInfo, templates } = gameData
    const level = clubInfo.gongfaAttrList.get(attributeId) ?? 0
    const next = templates.gongfaTemplateList.getItem(level + 1)
    const name = PROPERTYTYPE.getPropertyName(attributeId)
    const gainAt = (row: GongfaTemplateInfo | undefined) => `+${row?.propList[attributeId] ?? 0}`
    this.getChildByName('manImg').loadOutPic(`club/clubGongfa${number}.png`)
    this.getChildByName('nameImg').loadOutPic(`club/clubGongfaName${number}.png`)
    const present = level ? [name, gainAt(templates.gongfaTemplateList.getItem(level))] : ['未开启']
    this.write(['curLevelTip', 'curLvValue'], present)
    this.write(['nextLevelTip', 'nextLvValue'], [name, gainAt(next)])
    this.showCost(next?.cost ?? 0)
    for (const part of nextNames) this.getChildByName(part).setVisible(next !== undefined)
    const button = this.getChildByName('upBtn')
    button.setCaption(next ? '升级技能' : '已满级')
    setNxBtnEnabled(button, next !== undefined, 1)
  }
  private showCost(cost: number) {
    const own = gameData.selfPlayerInfo.moneyInfo.clubContribution ?? 0
    this.write(['myNeedCount', 'nextNeedCount'], [formatNumToWan(own, 1), `/${formatNumToWan(cost, 1)}`])
    const color = own >= cost ? COLORTYPE.green : COLORTYPE.red
    this.getChildByName('myNeedCount').setColor(legibleColor(color, COLORTYPE.brown))
  }
  /** The second label begins where the first one ends. */
  private write(pair: Pair, [text = '', behind = '']: readonly string[]) {
    const [first, second] = [this.getChildByName(pair[0]), this.getChildByName(pair[1])]
    first.setString(text)
    second.setString(behind)
    second.setPositionX(first.x + first.width)
  }

  private raise() {
    const { chosen } = this
    if (!chosen) return
    const { attributeId, needLevel } = chosen
    if (gameData.selfPlayerInfo.level < needLevel) say('等级不足')
    else if (!gameData.clubInfo.canRaiseGongfa(attributeId)) say('帮贡不足，无法升级')
    else this.request.send(() => app.clubMessageSender.sendClubGongFaUp(attributeId))
  }
}
