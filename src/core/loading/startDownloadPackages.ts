import { app, gameData } from '../app'
import { reportOnce } from '../log'

/**
 * Downloads expansion packs. With `forced`, the host's update view covers the game until it is cleared or a download
 * fails. Resolves to whether all packs are available.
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
