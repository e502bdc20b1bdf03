import { app, gameData } from '../core/app'
import { getDotValue } from '../core/utils/numberTexts'
import { CAREERSEXTYPE } from '../data/types/CareerSexType'
import { NxNode } from '../ui/display/NxNode'
import { BaseModule, type ModuleData } from '../ui/panels/BaseModule'
import type { sceneWaitingRoom } from './SceneModule.layout'

/** Until there is a map to stand on, shows the entered role and the way out. */
export class SceneModule extends BaseModule {
  private room: WaitingRoom | undefined

  override setup(data: ModuleData | null) {
    super.setup(data)
    const { eventTypes } = gameData
    app.eventBus.addEventListener(eventTypes.common_resetGame, this.leave, this)
    app.eventBus.addEventListener(eventTypes.playerInfo_selfInfoUpdate, this.enter, this)
  }

  /** The own role is complete. */
  private enter() {
    this.leave()
    this.room = new WaitingRoom()
    app.layerManager.hudLayer.addChild(this.room)
  }
  private leave() {
    this.room?.dispose()
    this.room = undefined
  }
}

class WaitingRoom extends NxNode<typeof sceneWaitingRoom> {
  private readonly land = this.keep(app.uiFactory.newNxSprite())

  constructor() {
    super('sceneWaitingRoom.ExportJson')
    const { screenWidth, screenHeight, screenEdge, selfPlayerInfo: player } = gameData
    this.setAnchorPoint(0.5, 0.5)
    this.setPosition(screenWidth / 2, screenHeight / 2)
    this.addChild(this.land, -1)
    this.land.setPosition(this.width / 2, this.height / 2)
    this.land.loadOutPic(gameData.createRole ? 'roleCreateBg.png' : 'roleSelectBg.png', () => {
      const { width, height } = this.land
      this.land.setScale(Math.max((screenWidth + 2 * screenEdge) / width, screenHeight / height))
    })
    this.getChildByName('logoutBtn').addListener(this, () => app.sdk.logout())
    const { career, careerLevel, level, roleName, moneyInfo } = player
    const card = this.getChildByName('card')
    card.setVisible(false)
    this.getChildByName('head').loadOutPic(CAREERSEXTYPE.getHeadSquarePath(career, careerLevel), () =>
      card.setVisible(true),
    )
    this.getChildByName('nameLabel').setString(roleName)
    this.getChildByName('levelLabel').setString(`${level}级  ${CAREERSEXTYPE.getCareerName(career, careerLevel)}`)
    for (const [name, amount] of [
      ['moneyLabel1', moneyInfo.yb],
      ['moneyLabel2', moneyInfo.bindYb],
      ['moneyLabel3', moneyInfo.tb],
    ] as const) {
      this.getChildByName(name).setString(getDotValue(amount ?? 0))
    }
  }
}
