import { gameData } from '../../core/app'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { MODULETYPE } from '../../data/types/ModuleType'
import type { UpgSysDevelopInfo } from '../../data/upgrade/UpgSysDevelopInfo'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { give } from '../../gallery/give'
import { openPage } from '../../gallery/openPage'
import { ownLooks } from '../../gallery/ownLooks'
import { DevolopBasePanel } from './DevolopBasePanel'

const { style_Cloak, style_Sword } = COMMONSTATICTYPE
const skills = (ids: readonly number[], open: number) => ids.map((id, i) => ({ id, flag: Number(i < open) }))

const page = (name: string, moduleId: number, fill: () => void) =>
  specimen('DevolopBasePanel', name, () => {
    becomePlayer({ level: 300 })
    fill()
    openPage(DevolopBasePanel, moduleId)
  })
const grow = (info: UpgSysDevelopInfo, values: Partial<UpgSysDevelopInfo>) => Object.assign(info, values)

page('cloak', MODULETYPE.cloak, () => {
  const looks = gameData.templates.fashionTemplateList.getFashionListByCareer(style_Cloak, 1) ?? []
  ownLooks(style_Cloak, { [looks[0]?.templateId ?? 0]: 1 })
  grow(gameData.upgSysTotalInfo.cloakInfo, { level: 27, exp: 240, skillIdList: skills([7201, 7202, 7203], 2) })
  give(176_001, { count: 36 })
  give(176_003, { count: 4 })
})
page('sheath', MODULETYPE.sword, () => {
  const looks = gameData.templates.fashionTemplateList.getFashionListByCareer(style_Sword, 1) ?? []
  ownLooks(style_Sword, { [looks[0]?.templateId ?? 0]: 1 })
  grow(gameData.upgSysTotalInfo.sheathInfo, { level: 230, exp: 2400, skillIdList: skills([7301, 7302, 7303], 3) })
  give(177_002, { count: 99_999 })
})
page('sheath that is still closed', MODULETYPE.sword, () => {})
page('cloak at the top', MODULETYPE.cloak, () => {
  grow(gameData.upgSysTotalInfo.cloakInfo, { level: 300, exp: 160, skillIdList: skills([7201, 7202, 7203], 3) })
})
