import { NxNode } from '../../ui/display/NxNode'
import { inList, onPress } from '../../ui/display/onPress'
import type { settingTabItemView } from './SettingTabItemView.layout'

export class SettingTabItemView extends NxNode<typeof settingTabItemView> {
  constructor(title: string, act: () => void) {
    super('settingTabItemView.ExportJson')
    this.getChildByName('btn').setCaption(title)
    onPress(this.getChildByName('btn'), act, inList)
  }

  setSelectState(selected: boolean) {
    this.getChildByName('btn').setFrame(selected ? 'boardNew/ui_board16.png' : 'boardNew/ui_board42.png')
  }
}
