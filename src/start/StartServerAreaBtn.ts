import { NxNode } from '../ui/display/NxNode'
import { onPress } from '../ui/display/onPress'
import type { startServerBtn } from './StartServerChooseView.layout'

/** A button that opens a list of servers. */
export class StartServerAreaBtn extends NxNode<typeof startServerBtn> {
  constructor(title: string, select: (button: StartServerAreaBtn) => void) {
    super('startServerBtn.ExportJson')
    this.getChildByName('areaBtn').setCaption(title)
    onPress(this.getChildByName('areaBtn'), () => select(this), { moveLimit: true })
  }

  setSelected(selected: boolean) {
    this.getChildByName('areaBtn').setFrame(selected ? 'boardNew/ui_board16.png' : 'boardNew/ui_board42.png')
  }
}
