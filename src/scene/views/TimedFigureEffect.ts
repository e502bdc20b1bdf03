import { after } from '../../core/after'
import { app, gameData } from '../../core/app'
import { Ties } from '../../core/Ties'
import { FIGURETYPE } from '../../data/types/FigureType'
import type { SceneObjectInfo } from '../infos/SceneObjectInfo'

/** An effect at the current position of an object. It ends after its time, with its player, or with the map. */
export class TimedFigureEffect {
  private readonly effect
  private readonly cancelEnd
  private readonly ties = new Ties(this)

  constructor(info: SceneObjectInfo, milliseconds: number) {
    const { eventTypes } = gameData
    this.effect = app.effectFactory.attachEffect(FIGURETYPE.FIRST_LOGIN_GUIDE_EFFECT, {
      invertY: true,
      disposeOnEnd: false,
    })
    this.effect?.move(info.scenePos.x, info.scenePos.y)
    this.effect?.setScaleX(2)
    this.cancelEnd = after(milliseconds, () => this.dispose())
    this.ties.listen(info, eventTypes.playerInfo_playerDisposed, this.dispose)
    this.ties.listen(app.eventBus, eventTypes.enterMapServerComplate, this.dispose)
    this.ties.listen(app.eventBus, eventTypes.common_resetGame, this.dispose)
  }

  private dispose() {
    this.cancelEnd()
    this.ties.cut()
    this.effect?.dispose()
  }
}
