import type { AchieveTemplateInfo } from '../../data/tables/AchieveTemplateInfo'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { JYSGItemView } from './JYSGItemView'
import { JYSGItemViewFirst } from './JYSGItemViewFirst'
import { JYSGItemViewThree } from './JYSGItemViewThree'
import type { JYSGModule } from './JYSGModule'

interface Stage {
  skillId: number
  /** What the skill does, and by how much. */
  effect: string
  share: string
  /** What the tasks are paid in. */
  moneyIcon: string
  ItemView: new (task: AchieveTemplateInfo, moneyIcon: string, module: JYSGModule) => JYSGItemView
}

const { jysgFirstType, jysgFourthType, jysgSecondType, jysgthirdType } = PANELTABTYPE

/** By tab. */
export const stages: Readonly<Record<number, Stage>> = {
  [jysgFirstType]: {
    skillId: 7200,
    effect: '击杀怪物的经验值提高',
    share: '30%',
    moneyIcon: 'iconNew/ui_moneyIcon2.png',
    ItemView: JYSGItemViewFirst,
  },
  [jysgSecondType]: {
    skillId: 7210,
    effect: '所有技能的伤害提升',
    share: '20%',
    moneyIcon: 'iconNew/ui_jinghua.png',
    ItemView: JYSGItemView,
  },
  [jysgthirdType]: {
    skillId: 7220,
    effect: '人物对所有野外boss伤害增加',
    share: '10%',
    moneyIcon: 'iconNew/ui_moneyIcon1.png',
    ItemView: JYSGItemViewThree,
  },
  [jysgFourthType]: {
    skillId: 7230,
    effect: '装备基础属性提高',
    share: '10%',
    moneyIcon: 'iconNew/ui_moneyIcon1.png',
    ItemView: JYSGItemView,
  },
}
