import { BAGTYPE } from '../../data/bag/BagType'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { give } from '../../gallery/give'
import { NxBaseMainPanel } from '../../ui/panels/NxBaseMainPanel'
import { HorseModule } from './HorseModule'
import { HorseStrengthenTabPanel } from './HorseStrengthenTabPanel'

/** No window of the game lists this page. */
class StrengthenWindow extends NxBaseMainPanel<HorseModule> {
  override getModulePanelID = () => PANELTABTYPE.horseModule
  override getTitleName = () => '坐骑'
  getTabPanelClassList = () => [HorseStrengthenTabPanel]
  getTabPanelIds = () => [PANELTABTYPE.horse_strengthen]
  getTabNames = () => ['强化']
}

specimen('HorseStrengthenTabPanel', 'some', () => {
  becomePlayer({ level: 500 })
  const piece = (slot: number, quality: number) => (CATEGORYTYPE.HORSE_CLAW + slot) * 1000 + quality
  for (const slot of [0, 2, 3]) {
    give(piece(slot, 5), { bagType: BAGTYPE.horseWorn, qhLevel: 8 + slot, totalProgress: 9000, progressValue: 240 })
  }
  for (let i = 0; i < 18; i++) give(piece(i % 6, 2 + (i % 4)), { bagType: BAGTYPE.horse })
  new StrengthenWindow(new HorseModule()).show()
})
