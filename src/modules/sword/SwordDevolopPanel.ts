import { gameData } from '../../core/app'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { DevolopBasePanel } from '../growth/DevolopBasePanel'
import type { SwordModule } from './SwordModule'

export class SwordDevolopPanel extends DevolopBasePanel<SwordModule> {
  constructor(place: TabPlace<SwordModule>) {
    super(place, {
      info: gameData.upgSysTotalInfo.sheathInfo,
      developType: gameData.templates.sheathTemplateList.sheathType,
      stageNames: ['璞剑', '锐剑', '霸剑', '仁剑', '龙剑', '天剑', '魔剑', '鬼剑', '仙剑', '神剑'],
      skillTitle: '剑匣技能',
      expBarTitle: '剑匣提升',
    })
  }
}
