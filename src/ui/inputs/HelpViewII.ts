import { app } from '../../core/app'
import { HelpView } from './HelpView'

/** The same under a title of its own: how to play, unless it is told. */
export class HelpViewII extends HelpView {
  constructor(content: string, title = app.languagePack.getText('alert.title2'), offsetY = 0) {
    super(content, { title, offsetY })
  }
}
