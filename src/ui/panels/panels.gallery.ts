import { app } from '../../core/app'
import { specimen } from '../../gallery/gallery'
import { BaseModule } from './BaseModule'
import { NxBaseGroupTabPanel } from './NxBaseGroupTabPanel'
import { NxBaseMainPanel, TabStyle } from './NxBaseMainPanel'
import { NxBaseTabPanel } from './NxBaseTabPanel'

const names = ['背包', '装备强化', '时装', '经脉']
const everyTab = () => true

class Group extends NxBaseGroupTabPanel {
  getTabPanelClassList = () => names.map(() => NxBaseTabPanel)
  getTabPanelIds = () => names.map((_, i) => i + 1)
  getTabNames = () => names
  override btnCheck = everyTab
}
class Window extends NxBaseMainPanel {
  getTabPanelClassList = () => names.map((_, i) => (this.tabStyle || i ? NxBaseTabPanel : Group))
  getTabPanelIds = () => names.map((_, i) => i + 1)
  getTabNames = () => names
  override btnCheck = everyTab
}

for (const [name, tabStyle] of Object.entries(TabStyle)) {
  specimen('NxBaseMainPanel', name, () => app.layerManager.addPanel(new Window(new BaseModule(), tabStyle)))
}
