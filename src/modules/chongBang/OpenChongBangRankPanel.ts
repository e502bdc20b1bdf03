import { app, gameData } from '../../core/app'
import { RowList } from '../../ui/lists/RowList'
import { BasePanel } from '../../ui/panels/BasePanel'
import { OpenChongBangRankItem } from './OpenChongBangRankItem'
import type { actOpenActivityRankPanel } from './OpenChongBangRankPanel.layout'
import { ownPlace, type Race } from './races'

type Runners = typeof gameData.openActivityInfo.openActivityTotalRankInfoList

/** The ranking of a race at the time of opening. */
export class OpenChongBangRankPanel extends BasePanel<typeof actOpenActivityRankPanel> {
  constructor(type: number, race: Race) {
    super('actOpenActivityRankPanel.ExportJson')
    const [title, value] = race.ranking
    this.getChildByName('titleLabel').setString(title)
    this.getChildByName('titleLabel3').setString(value)
    this.getChildByName('selfRankTipsLabel').setString(ownPlace(type))
    const newRow = (runner: Runners[number], index: number) => new OpenChongBangRankItem(race, runner, index)
    const rows = new RowList(this.getChildByName('itemLayer__1'), newRow).withSign(this.getChildByName('empty'))
    const { eventTypes, openActivityInfo } = gameData
    this.listen(openActivityInfo, eventTypes.playerInfo_openActivityTotalRankInfoUpdate, () => {
      rows.show(openActivityInfo.openActivityTotalRankInfoList)
    })
    app.selfDataMessageSender.sendGetRankOpenActicityInfo(type)
  }
}
