import { gameData } from '../../core/app'
import { ALERTTYPE } from '../../data/types/AlertType'
import type { AlertOptions } from '../dialogs/AlertPanel'
import { NxSprite } from '../display/NxSprite'
import { widenTouch } from '../display/onPress'

/** A small icon that explains its window. */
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

  // Part of the agreed interface, not called yet

  /** Takes effect with the next tap. */
  setContent(content: string) {
    this.content = content
  }
}
