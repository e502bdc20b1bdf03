import { COPYTYPE } from '../../../data/types/CopyType'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { becomePlayer } from '../../../gallery/becomePlayer'
import { specimen } from '../../../gallery/gallery'
import { openPage } from '../../../gallery/openPage'
import { CopyBaptTabPanel } from './CopyBaptTabPanel'
import { CopyHorseView } from './CopyHorseView'

for (const [name, Page, tab] of [
  ['CopyHorseView', CopyHorseView, PANELTABTYPE.copyHorse],
  ['CopyBaptTabPanel', CopyBaptTabPanel, COPYTYPE.COPY_BAPT],
] as const) {
  specimen(name, 'open', () => {
    becomePlayer({ level: 300 })
    openPage<CopyHorseView | CopyBaptTabPanel>(Page, MODULETYPE.copy, tab, PANELTABTYPE.copySingleGroup)
  })
}
