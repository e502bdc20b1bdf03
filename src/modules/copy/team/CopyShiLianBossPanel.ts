import { app, gameData } from '../../../core/app'
import { COLORTYPE } from '../../../data/types/ColorType'
import { COPYTYPE } from '../../../data/types/CopyType'
import { inList, onPress } from '../../../ui/display/onPress'
import { HelpView } from '../../../ui/inputs/HelpView'
import { NxBaseTabPanel } from '../../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../../ui/panels/TabPlace'
import { PageScrollInertia } from '../../../ui/scroll/PageScrollInertia'
import { legibleColor } from '../../../ui/text/legibleColor'
import { awardRow } from '../awardRow'
import type { CopyModule } from '../CopyModule'
import { CopyShiLianBossItem } from './CopyShiLianBossItem'
import type { copyShilianPanel } from './CopyShiLianBossPanel.layout'
import { openTeams, showMatching, toggleMatching } from './matching'

const PAGE_WIDTH = 250
/** x of the selected card at first, if enough cards are on its left. */
const FIRST_PLACE = 732

/** The trial: bosses for teams, each with a minimum level. */
export class CopyShiLianBossPanel extends NxBaseTabPanel<CopyModule, typeof copyShilianPanel> {
  private readonly copy = COPYTYPE.getCopyTemplate(COPYTYPE.COPY_SHILIAN)
  private readonly awards = awardRow(this.getChildByName('cell1'))
  /** `undefined` while the own role is too weak for all bosses. */
  private chosen: CopyShiLianBossItem | undefined

  constructor(place: TabPlace<CopyModule>) {
    super(place, 'copyShilianPanel.ExportJson')
    const { teamInfo, vipInfo, eventTypes } = gameData
    this.getChildByName('helpPos').addChild(new HelpView(app.descriptionTable.getDescription('copyTips1')))
    this.getChildByName('scoreLabel').setString(`侠义值：${this.copy?.helpFightScore ?? 0}/次`)
    this.showCards()
    onPress(this.getChildByName('autoBtn'), () => this.aim && toggleMatching(this.aim), { ignoresSecondTap: true })
    onPress(this.getChildByName('teamBtn'), () => this.aim && openTeams(this.aim))
    this.listen(teamInfo, eventTypes.team_infoUpdate, this.updateMatch)
    this.listen(vipInfo, eventTypes.stat_copyEnterCountUpdate, this.updateCount)
    this.listen(vipInfo, eventTypes.stat_copyStatsUpdate, this.updateCount)
    this.updateMatch()
    this.updateCount()
  }

  private get aim() {
    return this.chosen && { aimCopyId: COPYTYPE.COPY_SHILIAN, missionId: this.chosen.mission.id }
  }

  private showCards() {
    const list = this.getChildByName('itemListView')
    const pages = new PageScrollInertia()
    pages.setPageSize(PAGE_WIDTH)
    list.setScrollInertia(pages)
    const cards = this.copy?.missions.map((mission, i) => new CopyShiLianBossItem(mission, i)) ?? []
    for (const card of cards) {
      list.pushItem(card)
      onPress(card, () => this.choose(card), inList)
    }
    const strongest = cards.findLast(({ levelOK }) => levelOK)
    if (!strongest) return
    this.choose(strongest)
    list.layoutNow()
    pages.setStopPix(Math.min(0, FIRST_PLACE - PAGE_WIDTH * cards.indexOf(strongest)))
  }
  private choose(card: CopyShiLianBossItem) {
    if (card === this.chosen || !card.levelOK) return
    this.chosen?.setSelect(false)
    this.chosen = card
    card.setSelect(true)
    this.awards.setData(card.mission.passItems)
  }

  private updateMatch() {
    showMatching(this.getChildByName('autoBtn'))
  }
  private updateCount() {
    const total = this.copy ? app.copyTester.getCopyTotalCount(this.copy) : 0
    const left = Math.max(0, app.copyTester.getCopyResCount(COPYTYPE.COPY_SHILIAN))
    const label = this.getChildByName('countLabel')
    label.setString(`副本次数：${left}/${total}`)
    label.setColor(left ? COLORTYPE.textBrown : legibleColor(COLORTYPE.red, COLORTYPE.brown))
  }
}
