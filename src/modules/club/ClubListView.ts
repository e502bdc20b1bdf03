import { app, gameData } from '../../core/app'
import type { ClubListItemInfo } from '../../data/club/ClubListItemInfo'
import { RowList } from '../../ui/lists/RowList'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { ClubListItem } from './ClubListItem'
import type { clubListView } from './ClubListView.layout'
import type { ClubModule } from './ClubModule'

/** All guilds of the server. */
export class ClubListView extends NxBaseTabPanel<ClubModule, typeof clubListView> {
  private readonly list = new RowList(
    this.getChildByName('scrollView__1'),
    (club: ClubListItemInfo, index) => new ClubListItem(club, index),
  )

  constructor(place: TabPlace<ClubModule>) {
    super(place, 'clubListView.ExportJson')
    this.listen(gameData.clubListInfo, gameData.eventTypes.club_listUpdate, this.updateView)
    app.clubMessageSender.sendReqClubList()
  }

  private updateView() {
    this.list.show(gameData.clubListInfo.clubList)
  }
}
