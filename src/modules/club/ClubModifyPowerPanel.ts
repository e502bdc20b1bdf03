import { app, gameData } from '../../core/app'
import { playerText } from '../../data/chat/links'
import { ClubJob } from '../../data/club/ClubJob'
import { onPress } from '../../ui/display/onPress'
import type { clubModifyPowerPanel } from './ClubModifyPowerPanel.layout'
import { ClubPanel } from './ClubPanel'

const rows = [1, 2, 3, 4] as const
/** How far the lower two rows move up for deputies, who cannot give the upper two posts. */
const RISE = 80
const TEXT_WIDTH = 476

/** Gives a member another post. The first row is the leader's post. */
export class ClubModifyPowerPanel extends ClubPanel<typeof clubModifyPowerPanel> {
  private post: number | undefined

  constructor({ id, name = '' }: { id: number; name?: string }) {
    super('clubModifyPowerPanel.ExportJson')
    const question = `您希望将玩家[0x04c416]${playerText(name)}[-]的职位变更为：`
    const text = this.getChildByName('tipLabel').addChild(app.uiFactory.newRichLabel(TEXT_WIDTH, '', 0x411f0a, 18))
    text.setString(question, true, true)
    text.setNodeContentSize()
    text.setAnchorPoint(0.5, 0.5)
    for (const row of rows) {
      const box = this.getChildByName(`checkBox${row}`)
      box.extendTouchArea(0, 0, TEXT_WIDTH - box.width, 0)
      box.setHandler(this, () => this.choose(row))
    }
    if (gameData.selfPlayerInfo.clubJob === ClubJob.deputy) this.hideHighPosts()
    onPress(this.getChildByName('okBtn'), () => {
      if (this.post === undefined) return
      app.clubMessageSender.sendClubChangePosition(id, this.post)
      this.dispose()
    })
  }

  private parts(row: (typeof rows)[number]) {
    const names = [`checkBox${row}`, `powerDesc${row}`, `powerLabel${row}`] as const
    return names.map((name) => this.getChildByName(name))
  }
  private hideHighPosts() {
    for (const part of [...this.parts(1), ...this.parts(2)]) part.setVisible(false)
    for (const part of [...this.parts(3), ...this.parts(4)]) part.setPositionY(part.y + RISE)
    this.getChildByName('lineImg3').setVisible(false)
    this.getChildByName('lineImg4').setVisible(false)
  }

  private choose(chosen: number) {
    this.post = ClubJob.leader + 1 - chosen
    for (const row of rows) if (row !== chosen) this.getChildByName(`checkBox${row}`).setSelectState(false)
  }
}
