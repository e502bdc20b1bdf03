import { gameData } from '../../../core/app'
import { NxBaseTabPanel } from '../../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../../ui/panels/TabPlace'
import type { VipModule } from '../VipModule'
import { VipCardPanel } from './VipCardPanel'
import { VipLevelPanel } from './VipLevelPanel'

/** Sells VIP cards to players without a VIP level. For others, it shows the levels. */
export class VipTabPanel extends NxBaseTabPanel<VipModule> {
  private cards: VipCardPanel | undefined
  private levels: VipLevelPanel | undefined
  /** The visible page. */
  private page: VipCardPanel | VipLevelPanel | undefined

  constructor(private readonly place: TabPlace<VipModule>) {
    super(place)
    this.listen(gameData.selfPlayerInfo, gameData.eventTypes.playerInfo_vipLevelUpdate, this.initUI)
  }

  override show() {
    super.show()
    this.initUI()
  }
  override hide() {
    this.page?.hide()
    this.page = undefined
    super.hide()
  }

  private initUI() {
    if (!this.getParent()) return
    const page = gameData.selfPlayerInfo.vipLevel > 0 ? this.levelPage : this.cardPage
    if (page === this.page) return
    this.page?.hide()
    this.page = page
    page.show()
  }
  private get cardPage() {
    this.cards ??= this.keep(new VipCardPanel(this.place))
    return this.cards
  }
  private get levelPage() {
    this.levels ??= this.keep(new VipLevelPanel(this.place))
    return this.levels
  }
}
