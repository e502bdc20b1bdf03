import { app, gameData } from '../../core/app'
import { MODULETYPE } from '../../data/types/ModuleType'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'

/** Opens a stage with the first task claimed and the second done, or with everything claimed. */
function page(name: string, stage: number, { defence = 320, isComplete = false } = {}) {
  specimen('JYSGModulePanel', name, () => {
    const { jysgInfo } = gameData
    becomePlayer({ level: 126, attributes: [1320, 18_640, 640, defence] })
    const [skill, ...tasks] = jysgInfo.stageGroup?.getSmallType(stage)?.getList() ?? []
    const paid = isComplete ? tasks : tasks.slice(0, 1)
    const claimable = isComplete && skill ? [skill] : tasks.slice(1, 2)
    jysgInfo.setJYSGInfo({
      stage,
      doneIds: paid.map(({ id }) => id),
      claimableIds: claimable.map(({ id }) => id),
      killedBossIds: [...paid, ...claimable].flatMap(({ condition }) => condition[0]?.slice(1) ?? []),
    })
    app.moduleManager.openModule(MODULETYPE.jysg, [jysgInfo.currentTab])
  })
}

page('first stage', 2)
page('first stage, largest numbers', 2, { defence: 99_999_999 })
page('third stage', 4)
page('last stage, complete', 5, { isComplete: true })
