import { app, gameData } from '../../core/app'
import { RowList } from '../../ui/lists/RowList'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { BossDropRecordItem } from './BossDropRecordItem'
import type { bossDropRecordPanel } from './BossDropRecordTabPanel.layout'
import type { BossModule } from './BossModule'

/** The page always shows at least this many rows, some of them empty. */
const MIN_ROWS = 8

/** The latest drops and who got them. */
export class BossDropRecordTabPanel extends NxBaseTabPanel<BossModule, typeof bossDropRecordPanel> {
  private readonly list = new RowList(
    this.getChildByName('list'),
    (index: number) => new BossDropRecordItem(gameData.bossInfo.dropRecordArr[index], index % 2 === 0),
  )

  constructor(place: TabPlace<BossModule>) {
    super(place, 'bossDropRecordPanel.ExportJson')
    this.listen(gameData.bossInfo, gameData.eventTypes.worldBoss_dropRecord, this.refreshList)
    app.bossMessageSender.askDropRecord()
  }
  private refreshList() {
    const { dropRecordArr } = gameData.bossInfo
    const length = Math.max(MIN_ROWS, dropRecordArr.length)
    this.getChildByName('empty').setVisible(!dropRecordArr.length)
    this.list.show(Array.from({ length }, (_, index) => index))
  }
}
