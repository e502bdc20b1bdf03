import { app, gameData } from '../../core/app'
import { FESTIVE_END } from '../../data/activity/OpenActivityInfo'
import type { ComposeTemplateInfo } from '../../data/tables/ComposeTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { RowList } from '../../ui/lists/RowList'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { RichLabel } from '../../ui/text/RichLabel'
import { EventCountDown } from '../../ui/time/EventCountDown'
import { OpenCollectWordItem } from './OpenCollectWordItem'
import type { actKuangHuanPanel } from './OpenCollectWordPanel.layout'
import type { OpenKuangHuanModule } from './OpenKuangHuanModule'

const ABOUT =
  '[0xFFFF00]活动期间内，野外挂机击杀小怪即可掉落集字道具，收集道具即可兑换豪礼，活动过期道具作废（离线挂机同样掉落道具）[-]'

/** Players exchange words that monsters drop in the first days of a server. */
export class OpenCollectWordPanel extends NxBaseTabPanel<OpenKuangHuanModule, typeof actKuangHuanPanel> {
  private readonly countDown = this.keep(new EventCountDown(this.getChildByName('timeLabel')))

  constructor(place: TabPlace<OpenKuangHuanModule>) {
    super(place, 'actKuangHuanPanel.ExportJson')
    this.addChild(new RichLabel(580, ABOUT, COLORTYPE.white, 20), 31).setPosition(468, 510)
    const newRow = (recipe: ComposeTemplateInfo, index: number) => new OpenCollectWordItem(recipe, index)
    new RowList(this.getChildByName('listView'), newRow).show(
      gameData.templates.composeTemplateList.getCollectWordType() ?? [],
    )
    this.upDateTime()
    this.listen(app.eventBus, gameData.eventTypes.global_dayUpdate, this.upDateTime)
  }

  private upDateTime() {
    this.countDown.start(gameData.serverTime.getSecondsToOpenDay(FESTIVE_END))
  }
}
