import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'
import type { settingServicePanel } from './SettingServicePanel.layout'

const contacts = [
  { kind: 'tel', row: 'row1', number: 'text3_0', copy: 'btn1' },
  { kind: 'wechat', row: 'row2', number: 'text4_0', copy: 'btn2' },
  { kind: 'qq', row: 'row3', number: 'text5_0', copy: 'btn3' },
] as const

/** The contacts for help. */
export class SettingServicePanel extends NxNode<typeof settingServicePanel> {
  private readonly places = contacts.map(({ row }) => this.getChildByName(row).y)

  constructor() {
    super('settingServicePanel.ExportJson')
    for (const { number, copy } of contacts) {
      onPress(this.getChildByName(copy), () => {
        app.sdk.setClipBoard(this.getChildByName(number).getString())
        say('复制成功')
      })
    }
    this.showContacts()
    this.listen(app.eventBus, gameData.eventTypes.setting_serviceUpdate, this.showContacts)
  }

  private showContacts() {
    const { serviceInfo = {} } = gameData.settingInfo
    const places = this.places.values()
    for (const { kind, row, number } of contacts) {
      const { isDisplay = false, serviceNumber = '' } = serviceInfo[kind] ?? {}
      this.getChildByName(number).setString(serviceNumber)
      this.getChildByName(row).setVisible(isDisplay)
      if (isDisplay) this.getChildByName(row).setPositionY(places.next().value ?? 0)
    }
  }
}
