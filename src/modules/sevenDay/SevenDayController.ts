import { WindowController } from '../../ui/panels/WindowController'
import type { SevenDayModule } from './SevenDayModule'
import { SevenDayPanel } from './SevenDayPanel'

export class SevenDayController extends WindowController<SevenDayModule, SevenDayPanel> {
  protected newPanel = () => new SevenDayPanel()
}
