import { gameData } from '../../../core/app'
import type { EventOf } from '../../../core/GameEvent'
import { SECONDS } from '../../../core/utils/times'
import { WEEK } from '../../../data/activity/OpenActivityInfo'
import type { OpenActivityTemplateInfo } from '../../../data/tables/OpenActivityTemplateInfo'
import { RowList } from '../../../ui/lists/RowList'
import { NxBaseTabPanel } from '../../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../../ui/panels/TabPlace'
import { EventCountDown } from '../../../ui/time/EventCountDown'
import type { VipModule } from '../VipModule'
import { OpenLeiChongItem } from './OpenLeiChongItem'
import type { leiChongPanel } from './OpenLeiChongPanel.layout'

/** The rewards for the total of recharges in a role's first week. */
export class OpenLeiChongPanel extends NxBaseTabPanel<VipModule, typeof leiChongPanel> {
  private readonly rewards = gameData.templates.openActivityTemplateList.getLeiChongList()
  private readonly list = new RowList(
    this.getChildByName('ScrollView__1'),
    (reward: OpenActivityTemplateInfo) => new OpenLeiChongItem(reward),
  ).withSign(this.getChildByName('empty'))
  private readonly countDown = this.keep(
    new EventCountDown(this.getChildByName('timeLabel'), () => this.module.controller.dispose()),
  )

  constructor(place: TabPlace<VipModule>) {
    super(place, 'leiChongPanel.ExportJson')
    const { eventTypes, openActivityInfo, serverTime } = gameData
    const daysLeft = 1 + WEEK - serverTime.getCreateAccountDay()
    this.countDown.start(daysLeft * SECONDS.day - serverTime.getSecondsOfDay())
    this.tileUpdate()
    this.listen(openActivityInfo, eventTypes.openInfo_recordsUpdate, this.onRecordsUpdate)
  }

  /** Ignores the events for single records. One without an id follows when all are updated. */
  private onRecordsUpdate({ data: id }: EventOf<'openInfo_recordsUpdate'>) {
    if (id === undefined) this.tileUpdate()
  }
  /** Lists claimed rewards last. */
  private tileUpdate() {
    const { openActivityInfo } = gameData
    const isClaimed = ({ id }: OpenActivityTemplateInfo) => openActivityInfo.getSelfCountById(id) > 0
    this.list.show(this.rewards.toSorted((a, b) => Number(isClaimed(a)) - Number(isClaimed(b))))
  }
}
