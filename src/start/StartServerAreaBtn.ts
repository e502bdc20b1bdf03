import { app } from '../core/app'
import { SOUNDTYPE } from '../data/types/SoundType'
import { NxNode } from '../ui/display/NxNode'
import type { startServerBtn } from './StartServerChooseView.layout'

/** Opens one list of servers. */
export class StartServerAreaBtn extends NxNode<typeof startServerBtn> {
  constructor(title: string, select: (button: StartServerAreaBtn) => void) {
    super('startServerBtn.ExportJson')
    this.getChildByName('titleLabel').setString(title)
    const choose = () => {
      app.soundManager.playSound(SOUNDTYPE.BTN_CLICK)
      select(this)
    }
    this.getChildByName('areaBtn').addListener(this, choose, { moveLimit: true })
  }

  setSelected(selected: boolean) {
    this.getChildByName('areaBtn').setFrame(selected ? 'boardNew/ui_board16.png' : 'boardNew/ui_board42.png')
  }
}
