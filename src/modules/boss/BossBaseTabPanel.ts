import { gameData } from '../../core/app'
import { onPress } from '../../ui/display/onPress'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import type { BossLayout } from './BossBaseTabPanel.layout'
import { BossDropBoxView } from './BossDropBoxView'
import { BossListView } from './BossListView'
import type { BossModule } from './BossModule'
import { BossPropertyView } from './BossPropertyView'
import { pictureOf } from './pictureOf'

const DETAIL_DEPTH = 30
const DROP_BOX = { x: 741.5, y: 361.5 }
const PROPERTIES = { x: 453, y: 139 }

interface PageOptions {
  layout?: BossLayout['name']
  /** The number of one picture for all bosses. Without it, each boss shows its own map. */
  picture?: number
  /** y of the lower edge of the attribute view. */
  y?: number
}

/** Lists the bosses of one kind. The selected boss shows its drops or its strength. */
export abstract class BossBaseTabPanel extends NxBaseTabPanel<BossModule, BossLayout> {
  protected readonly list: BossListView
  private detail: BossDropBoxView | BossPropertyView | undefined
  private shownPicture: number | undefined

  constructor(
    place: TabPlace<BossModule>,
    private readonly kind: number,
    private readonly options: PageOptions = {},
  ) {
    super(place, options.layout ?? 'bossWorldPanel.ExportJson')
    const { controller } = this.module
    this.list = new BossListView(this.getChildByName('bossList'), controller, kind, options.picture)
    onPress(this.getChildByName('Button_killRecord'), () => {
      const boss = this.list.getBossSeleted()
      if (boss) controller.showBossKillRecordPanel(boss.bossID)
    })
    onPress(this.getChildByName('Button_bossInfo'), () => this.switchViewStyle(this.detail instanceof BossDropBoxView))
    onPress(this.getChildByName('Button_goBtn'), () => {
      const boss = this.list.getBossSeleted()
      if (boss) controller.goToBoss(boss)
    })
    const { bossInfo, eventTypes, selfPlayerInfo } = gameData
    this.listen(bossInfo, eventTypes.worldBoss_selected, this.setPanelBg)
    this.listen(selfPlayerInfo, eventTypes.playerInfo_levelUpdate, this.selfLevelUpdate)
    this.list.initList()
    this.switchViewStyle(false)
  }

  /** Selects the boss for which the tab was opened. */
  setIndexById(bossId: number) {
    this.list.selectById(bossId)
  }
  private selfLevelUpdate() {
    this.list.initList()
  }
  private setPanelBg() {
    const picture = this.options.picture ?? pictureOf(this.list.getBossSeleted()?.mapID)
    if (picture === this.shownPicture) return
    this.shownPicture = picture
    this.getChildByName('ImageView_bgImg').loadOutPic(`boss/bossMap/b${picture}.png`)
  }

  switchViewStyle(isInfo: boolean) {
    const { controller } = this.module
    this.detail?.dispose()
    this.detail = isInfo ? new BossPropertyView(controller, this.kind) : new BossDropBoxView(controller, this.kind)
    if (isInfo) this.detail.setPosition(PROPERTIES.x, this.options.y ?? PROPERTIES.y)
    else this.detail.setPosition(DROP_BOX.x, DROP_BOX.y)
    this.addChild(this.detail, DETAIL_DEPTH)
    this.getChildByName('Button_bossInfo').loadOutPic(isInfo ? 'boss/bossbtn_award.png' : 'boss/btn_info.png')
  }
}
