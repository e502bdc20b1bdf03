import { gameData } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { arrived } from '../../gallery/arrived'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { give } from '../../gallery/give'
import { openPage } from '../../gallery/openPage'
import { ownLooks } from '../../gallery/ownLooks'
import { HorseInfoAnswer } from '../../net/upgrade/upgradeMessages'
import { NxBaseMainPanel } from '../../ui/panels/NxBaseMainPanel'
import { HorseAdvancedTabPanel } from './HorseAdvancedTabPanel'
import { HorseEquipTabPanel } from './HorseEquipTabPanel'
import { HorseModule } from './HorseModule'
import { HorseNeidanPanel } from './HorseNeidanPanel'

const FOOD = 190_001
const PILL = 190_101

interface Mount {
  stage?: number
  level?: number
  experience?: number
  neidanList?: Map<number, number>
}
function ride({ stage = 3, level = 6, experience = 840, neidanList = new Map() }: Mount = {}) {
  becomePlayer({ level: 200 })
  gameData.upgSysTotalInfo.horseInfo.update(arrived(HorseInfoAnswer, { stage, level, experience, neidanList }))
}
/** Wears the best pieces in these slots and puts all pieces into the mount's bag. */
function wear(...slots: number[]) {
  const pieces = [...gameData.templates.itemTemplateList.records.values()].filter(({ category }) =>
    CATEGORYTYPE.isHorseBag(category),
  )
  for (const slot of slots) {
    const piece = pieces.findLast(({ category }) => category === CATEGORYTYPE.HORSE_CLAW + slot)
    if (piece) give(piece.templateId, { bagType: BAGTYPE.horseWorn, qhLevel: 12 })
  }
  for (const { templateId } of pieces) give(templateId, { bagType: BAGTYPE.horse })
}

const growth = (name: string, fill: () => void) =>
  specimen('HorseAdvancedTabPanel', name, () => {
    fill()
    openPage(HorseAdvancedTabPanel, MODULETYPE.horse, PANELTABTYPE.horse_advanced)
  })
growth('growing', () => {
  ride()
  wear(2, 3)
  give(FOOD, { count: 36 })
  give(PILL)
})
growth('new, without food', () => ride({ stage: 1, level: 1, experience: 0 }))
growth('highest level', () => {
  ride({ stage: 8, level: 10, experience: 0 })
  wear(0, 1, 2, 3, 4, 5)
})
growth('not there yet', () => becomePlayer({ level: 200 }))

specimen('HorseNeidanPanel', 'some', () => {
  ride({
    neidanList: new Map([
      [PILL, 50],
      [PILL + 1, 12],
    ]),
  })
  give(PILL, { count: 3 })
  give(PILL + 1, { count: 20 })
  new HorseNeidanPanel().show()
})

/** No window of the game lists this page. */
class EquipWindow extends NxBaseMainPanel<HorseModule> {
  override getModulePanelID = () => PANELTABTYPE.horseModule
  override getTitleName = () => '坐骑'
  getTabPanelClassList = () => [HorseEquipTabPanel]
  getTabPanelIds = () => [PANELTABTYPE.horse_equip]
  getTabNames = () => ['装备']
}
const equipment = (name: string, fill: () => void) =>
  specimen('HorseEquipTabPanel', name, () => {
    ride()
    becomePlayer({ level: 500 })
    ownLooks(COMMONSTATICTYPE.style_Horse, { 164001: 1 })
    fill()
    new EquipWindow(new HorseModule()).show()
  })
equipment('some', () => wear(0, 2, 3, 5))
equipment('none', () => {})
