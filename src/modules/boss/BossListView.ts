import { gameData } from '../../core/app'
import type { BossTemplateInfo } from '../../data/tables/BossTemplateInfo'
import { RowList } from '../../ui/lists/RowList'
import type { NxTileList } from '../../ui/scroll/NxTileList'
import { scrollToRow } from '../../ui/scroll/scrollToRow'
import type { BossController } from './BossController'
import { BossItemView } from './BossItemView'

const levelOf = (boss: BossTemplateInfo) => boss.getMonsterTemplate()?.level ?? 0

/** The bosses whose maps are open to the player, the weakest first. One is always selected if there are any. */
export class BossListView {
  private readonly rows: RowList<BossTemplateInfo, BossItemView>
  private bosses: readonly BossTemplateInfo[] = []
  /** If set, only bosses of this map are listed. */
  private mapId: number | undefined

  constructor(
    private readonly list: NxTileList,
    private readonly controller: BossController,
    private readonly kind: number,
    /** Replaces the picture of each boss's map. */
    picture?: number,
  ) {
    this.rows = new RowList(
      list,
      (boss) => new BossItemView(boss, picture),
      (boss) => this.select(boss),
    )
  }

  /** Lists the bosses, and keeps the selection when the list changes. */
  initList() {
    const { level } = gameData.selfPlayerInfo
    const chosen = this.getBossSeleted()
    this.bosses = gameData.templates.bossTemplateList
      .getBossesByType(this.kind)
      .filter((boss) => (this.mapId === undefined || boss.mapID === this.mapId) && level >= boss.getMapOpenLvl())
      .sort((one, other) => levelOf(one) - levelOf(other))
    this.rows.show(this.bosses, false)
    this.select(chosen && this.bosses.includes(chosen) ? chosen : this.bosses[0])
  }
  changerMap(mapId: number) {
    if (mapId === this.mapId) return
    this.mapId = mapId
    this.initList()
    this.list.jumpToTopEnd()
  }

  getBossSeleted() {
    return this.rows.chosen
  }
  /** Does nothing if the boss is not listed. */
  selectById(bossId: number) {
    const index = this.bosses.findIndex(({ bossID }) => bossID === bossId)
    if (index < 0) return
    this.select(this.bosses[index])
    scrollToRow(this.list, index + 1, this.bosses.length)
  }
  private select(boss: BossTemplateInfo | undefined) {
    const { selectedBossDic } = this.controller
    this.rows.choose(boss)
    if (boss) selectedBossDic.set(this.kind, boss)
    else selectedBossDic.delete(this.kind)
    gameData.bossInfo.announce(gameData.eventTypes.worldBoss_selected)
  }
}
