import { WindowModule } from '../../ui/panels/WindowModule'
import { SettingController } from './SettingController'

/** What the player wants to see and hear, what auto-fight may do, and where to find help. */
export class SettingModule extends WindowModule {
  readonly controller = new SettingController(this)
}
