import { COPYTYPE } from '../../../data/types/CopyType'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { becomePlayer } from '../../../gallery/becomePlayer'
import { specimen } from '../../../gallery/gallery'
import { openPage } from '../../../gallery/openPage'
import { CopyBaptTabPanel } from './CopyBaptTabPanel'
import { CopyHorseView } from './CopyHorseView'

for (const [Page, tab] of [
  [CopyHorseView, PANELTABTYPE.copyHorse],
  [CopyBaptTabPanel, COPYTYPE.COPY_BAPT],
] as const) {
  specimen(Page.name, 'open', () => {
    becomePlayer({ level: 300 })
    openPage<CopyHorseView | CopyBaptTabPanel>(Page, MODULETYPE.copy, tab, PANELTABTYPE.copySingleGroup)
  })
}
