import { app, gameData } from '../../../core/app'
import { firstRechargeLooks } from '../../../data/activity/firstRechargeLooks'
import { FIGURETYPE } from '../../../data/types/FigureType'
import { BattlePowerView } from '../../../ui/bars/BattlePowerView'
import { openRecharge } from '../../../ui/dialogs/purchase'
import { onPress } from '../../../ui/display/onPress'
import { BasePanel } from '../../../ui/panels/BasePanel'
import type { actLuckyRechargeView } from './LuckyRechargeView.layout'
import { showLook } from './showLook'

/** Seconds until it closes by itself. Only counts while it is visible. */
const CLOSE_AFTER = 9.5
/** The place of the weapon, by career. */
const places: Readonly<Record<number, [x: number, y: number]>> = { 1: [162, 86], 2: [140, 88], 3: [162, 74] }

/** Advertises the first recharge for some seconds. */
export class LuckyRechargeView extends BasePanel<typeof actLuckyRechargeView> {
  /** An invisible mask that blocks touches next to the window. */
  override maskOpacity = 0
  private secondsLeft = CLOSE_AFTER

  constructor() {
    super('actLuckyRechargeView.ExportJson')
    app.mainPopTester?.quickUseIsShow(true)
    this.atEnd(() => app.mainPopTester?.quickUseIsShow(false))
    const { career } = gameData.selfPlayerInfo
    const container = this.getChildByName('ringPos')
    const place = this.getChildByName('weaponPos')
    for (const node of [container, place]) node.setPosition(...(places[career] ?? [0, 0]))
    app.effectFactory.attachEffect(FIGURETYPE.LUCKY_RECHARGE_ZHENFA_EFFECT, { container, disposeOnEnd: false })
    const { battlePower } = showLook(firstRechargeLooks[career]?.weapon ?? 0, place)
    this.getChildByName('battlePowerNode').addChild(new BattlePowerView()).setNum(battlePower)
    onPress(this.getChildByName('okBtn'), () => {
      this.dispose()
      openRecharge()
    })
    this.everyFrame((_seconds, frames) => {
      if (this.isSeen) this.secondsLeft -= frames * app.ticker.secondsPerFrame
      if (this.secondsLeft <= 0) this.dispose()
    })
  }
}
