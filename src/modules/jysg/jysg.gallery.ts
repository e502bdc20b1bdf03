import { app, gameData } from '../../core/app'
import { MODULETYPE } from '../../data/types/ModuleType'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'

/** The first task of the stage is done and paid, and the second is done. */
function page(name: string, stage: number, defence = 240) {
  specimen('JYSGModulePanel', name, () => {
    const { jysgInfo } = gameData
    becomePlayer({ level: 126, attributes: [1320, 18_640, 640, defence] })
    const [skill, first, second, ...others] = jysgInfo.stageGroup?.getSmallType(stage)?.getList() ?? []
    const isLast = !others.length
    const ids = (...entries: (typeof skill)[]) => entries.flatMap((entry) => entry?.id ?? [])
    jysgInfo.setJYSGInfo({
      stage,
      doneIds: isLast ? ids(first, second) : ids(first),
      claimableIds: isLast ? ids(skill) : ids(second),
      killedBossIds: first?.condition[0]?.slice(1) ?? [],
    })
    app.moduleManager.openModule(MODULETYPE.jysg, [jysgInfo.currentTab])
  })
}

page('first stage', 2)
page('first stage, largest numbers', 2, 99_999_999)
page('third stage', 4)
page('last stage', 5)
