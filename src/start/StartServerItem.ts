import type { ServerItemInfo } from '../data/login/ServerItemInfo'
import { ServerState } from '../data/login/ServerState'
import { NxNode } from '../ui/display/NxNode'
import { onPress } from '../ui/display/onPress'
import type { StartController } from './StartController'
import type { startServerItem2 } from './StartServerChooseView.layout'

/** A server of an area. */
export class StartServerItem extends NxNode<typeof startServerItem2> {
  constructor(controller: StartController, server: ServerItemInfo, choose: (server: ServerItemInfo) => void) {
    super('startServerItem2.ExportJson')
    this.getChildByName('serverName').setString(server.name)
    this.getChildByName('newIcon').setVisible(server.state === ServerState.recommended)
    this.getChildByName('stateLabel').setVisible(server.state === ServerState.maintenance)
    controller.loadIconBySeverState(server, this.getChildByName('stateIcon'))
    onPress(this.getChildByName('bg'), () => choose(server), { moveLimit: true })
  }
}
