import { app, gameData } from '../../core/app'
import { specimen } from '../../gallery/gallery'

specimen('LoadingPanel', 'half way', () => {
  app.statusOverlays.showLoadingPanel()
  app.statusOverlays.setLoadingValue(50)
})
specimen('LoginWaitingPanel', 'login', () => app.statusOverlays.showLoginWaiting('loginServer'))
specimen('StatusMark', 'auto-walk', () => app.statusOverlays.showAutoWalk(true))
specimen('AutoFightMark', 'after some monsters', () => {
  app.statusOverlays.showAutoFight(true)
  gameData.selfPlayerInfo.announce(gameData.eventTypes.playerInfo_expUpdate, 20_570)
})
specimen('GuideClickMask', 'at the bag', () => app.showGuideClickMask(1))
