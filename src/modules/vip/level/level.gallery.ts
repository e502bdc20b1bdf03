import { app, gameData } from '../../../core/app'
import { SECONDS } from '../../../core/utils/times'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { becomePlayer } from '../../../gallery/becomePlayer'
import { specimen } from '../../../gallery/gallery'
import { VipExperiencePanel } from './VipExperiencePanel'
import { VipRenewView } from './VipRenewView'

const TrialState = { none: 0, running: 1 } as const

function page(name: string, level: number, exp = 0, leftTime = 0) {
  specimen('VipTabPanel', name, () => {
    becomePlayer({ vipLevel: level })
    gameData.vipInfo.vipInfoUpdate({ level, exp, leftTime, trialState: TrialState.none })
    app.moduleManager.openModule(MODULETYPE.vip, [PANELTABTYPE.vip])
  })
}
page('cards', 0)
page('level', 4, 67, 30 * SECONDS.day - 1)
page('highest level', 15, 99_999_999, 9999 * SECONDS.day)
page('expired', 2, 12)

specimen('VipRenewView', 'cards', () => {
  becomePlayer()
  new VipRenewView().show()
})
for (const [name, trialState] of Object.entries(TrialState)) {
  specimen('VipExperiencePanel', `trial ${name}`, () => {
    becomePlayer()
    gameData.vipInfo.vipInfoUpdate({ level: 0, exp: 0, leftTime: 1800 * trialState, trialState })
    new VipExperiencePanel().show()
  })
}
