import { gameData } from '../../core/app'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { DevolopBasePanel } from '../growth/DevolopBasePanel'
import type { CloakModule } from './CloakModule'

export class CloakDevolopPanel extends DevolopBasePanel<CloakModule> {
  constructor(place: TabPlace<CloakModule>) {
    super(place, {
      info: gameData.upgSysTotalInfo.cloakInfo,
      developType: gameData.templates.sheathTemplateList.cloakType,
      stageNames: gameData.fashionInfo.stageStrList,
      skillTitle: '披风技能',
      expBarTitle: '披风提升',
    })
  }
}
