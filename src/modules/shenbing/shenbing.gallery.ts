import { app, gameData } from '../../core/app'
import type { SelfPlayerInfo } from '../../data/player/SelfPlayerInfo'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { give } from '../../gallery/give'
import { ownLooks } from '../../gallery/ownLooks'
import { ZhuangBeiRongLianPanel } from './ZhuangBeiRongLianPanel'

function become(values: Partial<SelfPlayerInfo> = {}) {
  becomePlayer({ level: 200, careerLevel: 1, warehouseCapacity: 100, ...values })
}
/** Puts equipment for all careers and some pills into the bag. */
function fill() {
  const templates = [...gameData.templates.itemTemplateList.records.values()]
  const pieces = templates.filter(({ category, smelterExp }) => CATEGORYTYPE.isEquipCategory(category) && smelterExp)
  for (const [i, { templateId }] of pieces.entries()) {
    if (i % Math.ceil(pieces.length / 50) === 0) give(templateId, { starCount: i % 3 })
  }
  const pills = templates.filter(({ category }) => category === CATEGORYTYPE.SHENBING_EXP_DAN)
  for (const [i, { templateId }] of pills.entries()) give(templateId, { count: 12 * i + 1 })
}

const tempered = (name: string, level: number, share: number, values?: Partial<SelfPlayerInfo>) =>
  specimen('ShenBingCuiLianPanel', name, () => {
    become(values)
    const row = gameData.templates.cuiLianTemplateList.getInfo(level)
    gameData.furnaceInfo.updateFurnaceLevel(level, (row?.totalExp ?? 0) + Math.floor((row?.needExp ?? 0) * share))
    app.moduleManager.openModule(MODULETYPE.shenBing, [PANELTABTYPE.shenBingCuiLian])
  })
tempered('new', 0, 0)
tempered('half a tier', 22, 0.6, { career: 2 })
tempered('before the skill', 98, 40, { career: 3 })
tempered('highest', 100, 0)

const SERPENT = 161_111
const DRAGON = 161_121
const OVERLORD = 161_131
/** Each look has its own token for activation and stars. */
const TOKEN = 200_000
const looks = (name: string, stars: Readonly<Record<number, number>>, tokens: Readonly<Record<number, number>> = {}) =>
  specimen('ShenBingHuanHuaPanel', name, () => {
    become()
    ownLooks(COMMONSTATICTYPE.style_ShenBing, stars)
    for (const [id, count] of Object.entries(tokens)) give(Number(id) + TOKEN, { count })
    app.moduleManager.openModule(MODULETYPE.shenBing, [PANELTABTYPE.shenBingHuanHua])
  })
looks('none yet', {})
looks('one to activate', { [SERPENT]: 7 }, { [DRAGON]: 1 })
looks('all stars', { [OVERLORD]: 10 })

const smelting = (name: string, show: () => void) =>
  specimen('ZhuangBeiRongLianPanel', name, () => {
    show()
    new ZhuangBeiRongLianPanel().show()
  })
smelting('some', () => {
  become({ vipLevel: 5 })
  fill()
})
smelting('nothing', become)
