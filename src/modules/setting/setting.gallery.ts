import { app, gameData } from '../../core/app'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'

const page = (name: string, tabId: number, totalRecharge = 0) =>
  specimen('SettingMainPanel', name, () => {
    becomePlayer()
    gameData.selfPlayerInfo.moneyInfo.totalRecharge = totalRecharge
    gameData.dailyActivityInfo.updateOfflineTime(754)
    gameData.settingInfo.serviceUpdate([
      { kind: 1, isDisplay: true, serviceNumber: '000-0000' },
      { kind: 3, isDisplay: true, serviceNumber: '10000000' },
    ])
    gameData.settingInfo.zhiZunServiceUpdate([{ oneCondition: 1000, twoCondition: 5000, serviceNumber: '10000001' }])
    app.moduleManager.openModule(MODULETYPE.setting, [tabId])
  })

page('map and sound', PANELTABTYPE.settingBasicPanel)
page('auto-fight', PANELTABTYPE.settingAfkPanel)
page('help', PANELTABTYPE.settingServicePanel)
page('help for some', PANELTABTYPE.settingZhiZunServicePanel, 2000)
page('help for few', PANELTABTYPE.settingZhiZunServicePanel, 5001)
