import { app, gameData } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { StrengthenTabPanel } from '../growth/StrengthenTabPanel'
import type { HorseModule } from './HorseModule'

/** Part of the agreed interface, not called yet. */
export class HorseStrengthenTabPanel extends StrengthenTabPanel<HorseModule> {
  constructor(place: TabPlace<HorseModule>) {
    const { horseStrengthenTemplateList } = gameData.templates
    super(place, 'horseStrengthenTabPanel.ExportJson', {
      category: CATEGORYTYPE.HORSE_CLAW,
      crystal: CATEGORYTYPE.HORSE_SHUIJING,
      worn: BAGTYPE.horseWorn,
      materials: BAGTYPE.horse,
      help: '玩法介绍',
      info: gameData.upgSysTotalInfo.horseInfo,
      levelRow: (level) => horseStrengthenTemplateList.getHorseTempInfo(level),
      strengthen: ({ id }, materials) => app.upgSysInfoMessageSender.sendHorseStrengthen(id, materials),
    })
  }
}
