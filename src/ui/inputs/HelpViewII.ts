import { app } from '../../core/app'
import { HelpView } from './HelpView'

/** A `HelpView` with a title, by default that of the rules. */
export class HelpViewII extends HelpView {
  constructor(content: string, title = app.languagePack.getText('alert.title2'), offsetY = 0) {
    super(content, { title, offsetY })
  }
}
