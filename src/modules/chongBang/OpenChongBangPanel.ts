import { app, gameData } from '../../core/app'
import { strSplitToArrays } from '../../core/utils/splitText'
import type { OpenActivityTemplateInfo } from '../../data/tables/OpenActivityTemplateInfo'
import { TriggerInfo } from '../../data/triggers/TriggerInfo'
import { onPress } from '../../ui/display/onPress'
import { HelpViewII } from '../../ui/inputs/HelpViewII'
import { RowList } from '../../ui/lists/RowList'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { EventCountDown } from '../../ui/time/EventCountDown'
import type { ChongBangModule } from './ChongBangModule'
import { OpenChongBangItem } from './OpenChongBangItem'
import type { actOpenActivityPanel } from './OpenChongBangPanel.layout'
import { endDayOf, LEVEL_RACE, ownPlace, type Race, races, rulesOf } from './races'

const roads = [
  ['tipsImg1', 'tipsImgLabel1'],
  ['tipsImg2', 'tipsImgLabel2'],
  ['tipsImg3', 'tipsImgLabel3'],
  ['tipsImg4', 'tipsImgLabel4'],
] as const

/** A race: remaining time, the player's rank, ways to improve, and awards. */
export class OpenChongBangPanel extends NxBaseTabPanel<ChongBangModule, typeof actOpenActivityPanel> {
  private readonly race = races.find(({ tabId }) => tabId === this.tabId) as Race
  private readonly awards = gameData.openActivityInfo.getCurrentActivities(this.race.kind)
  /** The race's id on the server. */
  private readonly type = this.awards[0]?.type ?? 0
  private readonly countDown = this.keep(new EventCountDown(this.getChildByName('timeLabel'), closePopups))

  constructor(place: TabPlace<ChongBangModule>) {
    super(place, 'actOpenActivityPanel.ExportJson')
    const { eventTypes, openActivityInfo, selfPlayerInfo } = gameData
    this.getChildByName('bg').loadOutPic(`openActivity/actOpenActivityBg${this.race.kind}.jpg`)
    const help = new HelpViewII(app.descriptionTable.getDescription(rulesOf(this.race)), '活动说明')
    this.getChildByName('helpPos').addChild(help)
    const [first] = this.awards
    if (!first) return
    this.askStanding()
    const newRow = (award: OpenActivityTemplateInfo) => new OpenChongBangItem(this.race, award)
    new RowList(this.getChildByName('itemLayer__1'), newRow).show(this.awards)
    onPress(this.getChildByName('rankBtn'), () => {
      this.module.controller.showOpenChongBangRankPanel(this.type, this.race)
    })
    this.showRoads(first)
    this.selectUpdateView()
    this.countDown.start(this.secondsLeft)
    this.listen(selfPlayerInfo, eventTypes.playerInfo_fightValueUpdate, this.askStanding)
    this.listen(openActivityInfo, eventTypes.playerInfo_openActivityInfoUpdate, this.selectUpdateView)
  }

  private askStanding() {
    app.selfDataMessageSender.sendGetOpenActivityInfo(this.type)
  }

  private showRoads({ tips }: OpenActivityTemplateInfo) {
    const rows = strSplitToArrays(tips)
    for (const [i, [picture, caption]] of roads.entries()) {
      const [frame = '', trigger = '', text = ''] = rows[i] ?? []
      const button = this.getChildByName(picture)
      this.getChildByName(caption).setString(text)
      button.setVisible(frame !== '')
      if (!frame) continue
      button.setFrame(frame)
      onPress(button, () => {
        closePopups()
        app.triggerDispatcher.handler(new TriggerInfo().initWithString(trigger))
      })
    }
  }

  private selectUpdateView() {
    const { captions, kind, show } = this.race
    for (const [i, name] of (['titleLabel1', 'titleLabel2', 'titleLabel3'] as const).entries()) {
      this.getChildByName(name).setString(captions[i] ?? '')
    }
    const [, value] = gameData.openActivityInfo.openActivityRankInfoList[this.type] ?? []
    const nothing = kind === LEVEL_RACE && this.secondsLeft < 0 ? '已错过' : '暂无'
    this.getChildByName('infoLabel1').setString(ownPlace(this.type))
    this.getChildByName('infoLabel2').setString(value === undefined ? nothing : show(value))
  }
  /** Negative after the race. */
  private get secondsLeft() {
    return gameData.serverTime.getSecondsToOpenDay(endDayOf(this.race))
  }
}

const closePopups = () => app.eventBus.announce(gameData.eventTypes.common_closePopups)
