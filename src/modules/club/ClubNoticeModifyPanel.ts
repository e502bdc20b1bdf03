import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { NOTICE_COST } from '../../data/club/clubCosts'
import { onPress } from '../../ui/display/onPress'
import type { clubNoticeModifyPanel } from './ClubNoticeModifyPanel.layout'
import { ClubPanel } from './ClubPanel'
import { NoticeField } from './NoticeField'

/** Free changes a day that the label shows, whatever the table says. */
const FREE = 3
/** In letters. A Chinese character counts as two. */
const MAX_LETTERS = 200

/** Changes the public notice of the guild. */
export class ClubNoticeModifyPanel extends ClubPanel<typeof clubNoticeModifyPanel> {
  private readonly cost = gameData.templates.costTemplateList.getCostInfo(NOTICE_COST) ?? { value: FREE, value2: 0 }
  private readonly field = this.keep(
    new NoticeField(this.getChildByName('noticeBg'), this.getChildByName('noticeLabel'), {
      text: gameData.clubInfo.notice,
      placeHolder: '在此输入，最多100字',
      isRequired: true,
    }),
  )

  constructor() {
    super('clubNoticeModifyPanel.ExportJson')
    onPress(this.getChildByName('okBtn'), () => this.modify())
    this.listen(gameData.clubInfo, gameData.eventTypes.club_infoUpdate, this.updateView)
    this.updateView()
  }

  private updateView() {
    const left = Math.max(FREE - gameData.clubInfo.modifyNoticeNum, 0)
    this.getChildByName('freeCount').setString(`${left}/${this.cost.value}`)
  }

  private modify() {
    const notice = this.field.getString()
    if (!notice) return say('公告不能为空')
    if (gameData.wordFilter.getByteLength(notice) > MAX_LETTERS) return say('公告不能超过100个字')
    const { value: free, value2: price } = this.cost
    const okHandler = () => this.sendModify(notice)
    // This is one more than the label shows. The server counts the same way.
    if (gameData.clubInfo.modifyNoticeNum <= free) return okHandler()
    gameData.ask(`请问是否愿意消耗${price}绑元修改公告？`, okHandler)
  }
  private sendModify(notice: string) {
    app.clubMessageSender.sendClubNoticeModify(notice)
    this.dispose()
  }
}
