import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { getDotValue } from '../../core/utils/numberTexts'
import { MS } from '../../core/utils/times'
import { COLORTYPE } from '../../data/types/ColorType'
import { FIGURETYPE } from '../../data/types/FigureType'
import { platform } from '../../platform/Platform'
import { ImageNumberLabel } from '../number/ImageNumberLabel'
import { StatusMark } from './StatusMark'

const NUMBER_STYLE = 106
const SCALE = 0.6
const DISTANCE_BELOW = 35
/** Milliseconds. After a shorter time, the experience per minute cannot be estimated. */
const SHORTEST_TIME = 10_000

/** The mark for auto-fight, with the experience per minute. */
export class AutoFightMark extends StatusMark {
  private readonly rate = this.addChild(new ImageNumberLabel())
  private readonly unit = this.addChild(app.uiFactory.newNxLabel())
  private readonly start = platform.clock.elapsed()
  private gained = 0

  constructor() {
    super(FIGURETYPE.AUTO_FIGHT)
    this.rate.setType(NUMBER_STYLE, undefined, SCALE)
    this.rate.setAnchorPoint(1, 0.5)
    this.rate.setPosition(30, -DISTANCE_BELOW)
    this.unit.setString('/分钟')
    this.unit.setFontSize(17)
    this.unit.setColor(COLORTYPE.white)
    this.unit.enableOutline(undefined, 1.5)
    this.unit.setAnchorPoint(0, 0.5)
    this.unit.setPosition(34, -DISTANCE_BELOW)
    this.unit.setVisible(false)
    this.listen(gameData.selfPlayerInfo, gameData.eventTypes.playerInfo_expUpdate, this.addGain)
  }

  private addGain({ data: gain }: EventOf<'playerInfo_expUpdate'>) {
    this.gained += Math.max(0, gain)
    const time = Math.max(SHORTEST_TIME, platform.clock.elapsed() - this.start)
    const perMinute = getDotValue(Math.round((this.gained * MS.minute) / time))
    this.rate.setString(`e${perMinute.replace('万', 'W').replace('亿', 'Y')}`)
    this.unit.setVisible(true)
  }
}
