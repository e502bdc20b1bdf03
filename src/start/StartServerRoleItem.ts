import { gameData } from '../core/app'
import type { LastLogin } from '../data/login/LoginInfo'
import type { ServerItemInfo } from '../data/login/ServerItemInfo'
import { NxNode } from '../ui/display/NxNode'
import { onPress } from '../ui/display/onPress'
import type { StartController } from './StartController'
import type { startServerItem1 } from './StartServerChooseView.layout'

/** A role of the account, with its server. */
export class StartServerRoleItem extends NxNode<typeof startServerItem1> {
  constructor(
    controller: StartController,
    { areaId, serverId, roleName, level }: LastLogin,
    choose: (server: ServerItemInfo | undefined) => void,
  ) {
    super('startServerItem1.ExportJson')
    // The server may no longer exist.
    const server = gameData.loginInfo.getInfo(areaId, serverId)
    this.getChildByName('roleName').setString(roleName)
    this.getChildByName('roleLevel').setString(level > 0 ? `${level}级` : '')
    this.getChildByName('serverName').setString(server?.name ?? '')
    if (server) controller.loadIconBySeverState(server, this.getChildByName('stateIcon'))
    onPress(this.getChildByName('bg'), () => choose(server), { moveLimit: true })
  }
}
