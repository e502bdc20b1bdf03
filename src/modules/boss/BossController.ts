import { app, gameData } from '../../core/app'
import { sayText } from '../../core/say'
import type { BossTemplateInfo } from '../../data/tables/BossTemplateInfo'
import { COPYTYPE } from '../../data/types/CopyType'
import { MAPTYPE } from '../../data/types/MapType'
import { askForFare } from '../../ui/dialogs/purchase'
import { WindowController } from '../../ui/panels/WindowController'
import { BossKillRecordPanel } from './BossKillRecordPanel'
import type { BossModule } from './BossModule'
import { BossPanel } from './BossPanel'
import { BossTicketAlertPanel } from './BossTicketAlertPanel'

/** Opens the panels of the boss window and leads the player to a boss. */
export class BossController extends WindowController<BossModule, BossPanel> {
  /** The selected boss of each kind. */
  readonly selectedBossDic = new Map<number, BossTemplateInfo>()
  private killRecordPanel: BossKillRecordPanel | undefined
  private ticketPanel: BossTicketAlertPanel | undefined

  protected newPanel() {
    const panel = new BossPanel(this.module)
    panel.atEnd(() => this.killRecordPanel?.dispose())
    return panel
  }

  /** Toggles the list of kills, because one button opens and closes it. */
  showBossKillRecordPanel(bossId: number) {
    if (this.killRecordPanel && !this.killRecordPanel.released) return this.killRecordPanel.dispose()
    this.killRecordPanel = new BossKillRecordPanel(bossId)
    this.killRecordPanel.show()
  }
  private showBossTicketAlertPanel(boss: BossTemplateInfo) {
    this.ticketPanel?.dispose()
    this.ticketPanel = new BossTicketAlertPanel(() => this.flyToBoss(boss))
    this.ticketPanel.show()
  }

  // Ways to a boss

  goToBoss(boss: BossTemplateInfo) {
    const { bossTemplateList } = gameData.templates
    const { level, vipLevel } = gameData.selfPlayerInfo
    if (gameData.currentMapId === boss.mapID) {
      app.sceneModule?.walkController.walkToMonsterByTemplateID(boss.bossID)
      return this.panel?.dispose()
    }
    const map = MAPTYPE.getMapTemplate(boss.mapID)
    if (!map) return
    const { minLevel, maxLevel, needVipLvl } = map
    const fare = map.getFare(vipLevel)
    if (level < minLevel || level > maxLevel) sayText('boss.text7', minLevel, maxLevel)
    else if (vipLevel < needVipLvl) sayText('boss.text8', needVipLvl)
    else if (fare) askForFare(fare, () => this.flyAsGuest(boss))
    else if (boss.bossType !== bossTemplateList.TYPE_XWJD) this.flyToBoss(boss)
    // Without this check, players would read the price of an entry that is refused.
    else if (app.copyTester.canEnterCopy(COPYTYPE.COPY_XWJD, { show: true })) this.showBossTicketAlertPanel(boss)
  }
  /** Only flies to the map, without walking to the boss, so that paying players can look around first. */
  private flyAsGuest({ mapID }: BossTemplateInfo) {
    this.fly(mapID, () => app.sceneModule?.messageSender.sendFlyToMap(mapID))
  }
  private flyToBoss({ mapID, bossID, bossType }: BossTemplateInfo) {
    const isInDungeon = bossType === gameData.templates.bossTemplateList.TYPE_XWJD
    const fly = () => {
      if (isInDungeon) app.copyTester.enterCopy(COPYTYPE.COPY_XWJD, { show: true })
      else app.sceneModule?.messageSender.sendFlyToMap(mapID)
    }
    this.fly(mapID, fly, () => app.sceneModule?.walkController.walkToMonsterByTemplateID(bossID))
  }
  private fly(mapId: number, fly: () => void, callback?: () => void) {
    const { sceneModule } = app
    if (!sceneModule?.flyShoeController.canFlyToMap(mapId)) return
    sceneModule.actionPathController.begin({ mapId, fly, callback })
    this.panel?.dispose()
  }
}
