import { app, gameData } from '../../../core/app'
import { BAGTYPE } from '../../../data/bag/BagType'
import { ItemInfo } from '../../../data/items/ItemInfo'
import { TitleItemInfo } from '../../../data/title/TitleItemInfo'
import { CATEGORYTYPE } from '../../../data/types/CategoryType'
import { COMMONSTATICTYPE } from '../../../data/types/CommonStaticType'
import { becomePlayer } from '../../../gallery/becomePlayer'
import { specimen } from '../../../gallery/gallery'
import { StoneTotalLevelTip } from './StoneTotalLevelTip'

const BLOOD_PILL = 190101
const firstOf = <T>(records: ReadonlyMap<number, T>) => [...records.values()][0]

specimen('TitlePropertyTip', 'all', () => {
  const { titleList, templates } = gameData
  for (const id of templates.titleTemplateList.records.keys()) titleList.addTitle(new TitleItemInfo(id))
  app.tipManager.showTitlePropertyTip()
})
specimen('TitlePropertyTip', 'none', () => app.tipManager.showTitlePropertyTip())
specimen('TitleTip', 'first', () => app.tipManager.showTitleTip(firstOf(gameData.templates.titleTemplateList.records)))
specimen('NeiDanTip', 'used', () =>
  app.tipManager.showNeiDanTip(gameData.templates.itemTemplateList.getItem(BLOOD_PILL), 3, 20),
)
specimen('HuanHuaPropertyTip', 'first star', () => {
  const looks = gameData.templates.fashionTemplateList.getFashionListByCareer(COMMONSTATICTYPE.style_Fashion, 1)
  app.tipManager.showHuanHuaPropertyTip(looks?.[0])
})

const SPEAR = 1040510
const bonus = (name: string, starCount: number, qhLevel: number) =>
  specimen('LevelAddTip', name, () => {
    becomePlayer()
    gameData.bagInfo.bagLists[BAGTYPE.worn].push(ItemInfo.of(SPEAR, { starCount, qhLevel }))
    if (starCount) app.tipManager.showStarAddTip()
    else app.tipManager.showStrengthLvAddTip()
  })
bonus('first stars to come', 3, 0)
bonus('some strengthening', 0, 450)
bonus('all stars', 60, 0)

const wholeBody = (name: string, kind: ConstructorParameters<typeof StoneTotalLevelTip>[0]) =>
  specimen('StoneTotalLevelTip', name, () => {
    becomePlayer()
    gameData.furnaceInfo.gemLevels.set(CATEGORYTYPE.WUQI, new Map([1, 2, 3].map((position) => [position, 9])))
    const templates = [...gameData.templates.itemTemplateList.records.values()]
    for (const wanted of CATEGORYTYPE.personEquipList) {
      const { templateId = 0 } = templates.find(({ category }) => category === wanted) ?? {}
      const piece = ItemInfo.of(templateId, { equipStage: 3 + (wanted % 3), qhLevel: 4 + wanted })
      gameData.bagInfo.bagLists[BAGTYPE.worn].push(piece)
    }
    app.tipManager.open(new StoneTotalLevelTip(kind))
  })
wholeBody('gems', 'gems')
wholeBody('stage', 'stage')
wholeBody('first strengthening to come', 'strength')
