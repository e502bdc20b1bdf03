import { app } from '../../core/app'
import { specimen } from '../../gallery/gallery'

specimen('LoadingPanel', 'half way', () => {
  app.statusOverlays.showLoadingPanel()
  app.statusOverlays.setLoadingValue(50)
})
specimen('LoginWaitingPanel', 'login', () => app.statusOverlays.showLoginWaiting('loginServer'))
