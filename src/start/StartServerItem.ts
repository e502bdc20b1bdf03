import type { ServerItemInfo } from '../data/login/ServerItemInfo'
import { ServerState } from '../data/login/ServerState'
import { NxNode } from '../ui/display/NxNode'
import { onPress } from '../ui/display/onPress'
import type { StartController } from './StartController'
import type { startServerItem2 } from './StartServerChooseView.layout'
import { serverLabels } from './serverLooks'

/** A server of an area. */
export class StartServerItem extends NxNode<typeof startServerItem2> {
  constructor(controller: StartController, server: ServerItemInfo, choose: (server: ServerItemInfo) => void) {
    super('startServerItem2.ExportJson')
    const stateLabel = this.getChildByName('stateLabel')
    const { text = '', color } = serverLabels[server.state] ?? {}
    this.getChildByName('serverName').setString(server.name)
    this.getChildByName('newIcon').setVisible(server.state === ServerState.recommended)
    stateLabel.setVisible(server.state === ServerState.maintenance)
    stateLabel.setString(text)
    if (color !== undefined) stateLabel.setColor(color)
    controller.loadIconBySeverState(server, this.getChildByName('stateIcon'))
    onPress(this.getChildByName('bg'), () => choose(server), { moveLimit: true })
  }
}
