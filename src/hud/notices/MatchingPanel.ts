import { app, gameData } from '../../core/app'
import { SecondCounter } from '../../core/SecondCounter'
import { SECONDS } from '../../core/utils/times'
import { onPress } from '../../ui/display/onPress'
import { BasePanel } from '../../ui/panels/BasePanel'
import type { matchingPanel } from './MatchingPanel.layout'

/** Shown while the player waits for others before a dungeon. The minute starts again when it is over. */
export class MatchingPanel extends BasePanel<typeof matchingPanel> {
  private readonly counter = this.keep(new SecondCounter((left) => this.showSeconds(left)))

  constructor(copyId: number) {
    super('matchingPanel.ExportJson')
    onPress(this.getChildByName('cancelBtn'), () => {
      app.copyMessageSender.cancelMatching(copyId)
      this.dispose()
    })
    this.listen(app.eventBus, gameData.eventTypes.common_closePopups, this.dispose)
    this.counter.start(SECONDS.minute)
  }

  private showSeconds(left: number) {
    if (left) this.getChildByName('timeLabel').setString(left)
    else this.counter.start(SECONDS.minute)
  }
}
