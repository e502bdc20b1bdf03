import { app, gameData } from '../app'
import { reportOnce } from '../log'

/**
 * Has the host bring expansion packs. Forced ones keep the player behind the host's update view, which stays until
 * somebody clears it or the download fails. Resolves to whether all of them are there.
 */
export async function startDownloadPackages(names: readonly string[], forced: boolean) {
  if (!names.length) return true
  const { scene, eventBus, versionControl } = app
  if (forced) {
    scene.showUpdateView()
    scene.setTips('正在下载资源拓展包…')
  }
  try {
    await scene.expansionPacks.download(names, {
      sealOf: (path) => versionControl.getSeal(path),
      ...(forced && { progress: (percent) => scene.setProgress(percent) }),
    })
  } catch (error) {
    reportOnce(`Expansion packs ${names}`, error)
    if (forced) scene.clearUpdateView()
    return false
  }
  if (forced) eventBus.announce(gameData.eventTypes.kuozhanUpdateAllComplete)
  eventBus.announce(gameData.eventTypes.kuozhan_singleFinish)
  return true
}
