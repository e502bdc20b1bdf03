import { COPYTYPE } from '../../../data/types/CopyType'
import type { TabPlace } from '../../../ui/panels/TabPlace'
import type { CopyModule } from '../CopyModule'
import { CopySoloView } from './CopySoloView'

/** The mount dungeon. */
export class CopyHorseView extends CopySoloView {
  constructor(place: TabPlace<CopyModule>) {
    super(place, COPYTYPE.COPY_HORSE)
  }
}
