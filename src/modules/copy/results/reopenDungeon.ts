import { app } from '../../../core/app'
import { COPYTYPE } from '../../../data/types/CopyType'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import type { ModuleData } from '../../../ui/panels/BaseModule'

const { copyLongWen, copySingleGroup, copyShiLian, copyJueXue, copyMultiGroup } = PANELTABTYPE

/** The tabs of dungeons in which the player chooses a stage or a team before entering. */
const tabs: Readonly<Record<number, ModuleData>> = {
  [COPYTYPE.COPY_LONG_WEN]: [copyLongWen, copySingleGroup],
  [COPYTYPE.COPY_SHILIAN]: [copyShiLian, copyMultiGroup],
  [COPYTYPE.COPY_WYMS]: [copyJueXue, copyMultiGroup],
}

/** Opens the tab of a dungeon. Returns false for dungeons that are entered directly. */
export function reopenDungeon(copyId: number) {
  const tab = tabs[copyId]
  if (tab) app.moduleManager.openModule(MODULETYPE.copy, tab)
  return tab !== undefined
}
