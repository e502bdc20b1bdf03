import { gameData } from '../../core/app'
import { ALERTTYPE } from '../../data/types/AlertType'
import type { AlertOptions } from '../dialogs/AlertPanel'
import { NxSprite } from '../display/NxSprite'
import { widenTouch } from '../display/onPress'

/** The small icon of a window that explains it. */
export class HelpView extends NxSprite {
  constructor(
    private content: string,
    private readonly options: Pick<AlertOptions, 'title' | 'offsetY'> = {},
  ) {
    super()
    this.setFrame('iconNew/ui_iconImg2.png')
    widenTouch(this)
    this.addListener(this, () => gameData.getAlert().show(ALERTTYPE.notice, this.content, this.options))
  }

  // Agreed on, not used yet

  /** From the next tap on. */
  setContent(content: string) {
    this.content = content
  }
}
