import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { RaceAward } from '../../data/tables/OpenActivityTemplateList'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { NxBaseMainPanel, TabStyle } from '../../ui/panels/NxBaseMainPanel'
import type { ChongBangModule } from './ChongBangModule'
import { OpenChongBangPanel } from './OpenChongBangPanel'
import { firstDayOf, type Race, races } from './races'

/** The races of a new server, which follow each other. The best players win awards. */
export class ChongBangModulePanel extends NxBaseMainPanel<ChongBangModule> {
  constructor(module: ChongBangModule) {
    super(module, TabStyle.closeWideRow)
  }

  override getModulePanelID = () => PANELTABTYPE.chongBangModule
  override getTitleName = () => ''
  override getBackgroundPath = () => 'mainPanelBg3.png'
  getTabPanelClassList = () => races.map(() => OpenChongBangPanel)
  getTabPanelIds = () => races.map(({ tabId }) => tabId)
  getTabNames = () => races.map(({ tabName }) => tabName)
  override getPaoPaoEventList = () => races.map(({ dots }) => [dots])

  protected override initUI() {
    super.initUI()
    const title = this.addChild(app.uiFactory.newNxSprite())
    title.loadOutPic('openActivity/ui_openChongBang_title.png')
    title.setPosition(600, 678)
  }

  override prepare() {
    this.showDefaultActivity()
    super.prepare()
  }
  /** Opens the latest race with an award to claim, or else the latest that has begun. */
  showDefaultActivity() {
    const awards = gameData.openActivityInfo.checkOpenActivityAwardInfo()
    const won = races.findLastIndex(({ kind }) => awards[kind] === RaceAward.ready)
    const begun = races.findLastIndex(hasBegun)
    this.setTabIndex(won < 0 ? Math.max(0, begun) : won)
  }

  override btnCheck(tabId: number) {
    if (!super.btnCheck(tabId)) return false
    const race = races.find((race) => race.tabId === tabId)
    if (!race || hasBegun(race)) return true
    say(`开服第${firstDayOf(race)}天开启该活动`)
    return false
  }
}

const hasBegun = (race: Race) => gameData.serverTime.getOpenServerDay() >= firstDayOf(race)
