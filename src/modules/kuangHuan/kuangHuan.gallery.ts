import { app, gameData } from '../../core/app'
import { MODULETYPE } from '../../data/types/ModuleType'
import { becomePlayer } from '../../gallery/becomePlayer'
import { beginServerDay } from '../../gallery/beginServerDay'
import { specimen } from '../../gallery/gallery'
import { give } from '../../gallery/give'

/** Opens a day of the server with these numbers of words and of shared prizes. */
function words(name: string, day: number, owned: readonly number[], left: number) {
  specimen('OpenCollectWordPanel', name, () => {
    becomePlayer()
    beginServerDay(day)
    const recipes = gameData.templates.composeTemplateList.getCollectWordType() ?? []
    for (const [i, [templateId = 0]] of (recipes.at(-1)?.needItems ?? []).entries()) {
      if (owned[i]) give(templateId, { count: owned[i] })
    }
    gameData.welfareInfo.updateExchangeCounts(new Map(recipes.map(({ id }, i) => [id, i === 3 ? left : -1])))
    app.moduleManager.openModule(MODULETYPE.openKuangHuan)
  })
}
words('no words', 1, [], 20)
words('all words', 3, [3, 2, 1, 99_999], 99_999_999)
words('last prize gone', 8, [3, 2, 1, 1], 0)
words('over', 9, [1, 1], 20)
