import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { Ties } from '../../core/Ties'
import { PACKETS } from '../../data/activity/SceneHongbaoInfo'
import { FIGURETYPE } from '../../data/types/FigureType'
import { platform } from '../../platform/Platform'
import { onPress } from '../../ui/display/onPress'
import { HongbaoDropItem } from './HongbaoDropItem'

/** Above the icons, but below windows and the list of fight modes, which need their taps. */
const DEPTH = 8

/** Lets red packets rise over the map when the server says so. A tap claims a packet. */
export class HongbaoRainController {
  private readonly layer = app.layerManager.hudLayer
  private readonly packets = new Set<HongbaoDropItem>()
  private readonly ties = new Ties(this)

  constructor() {
    this.ties.listen(gameData.sceneHongbaoInfo, gameData.eventTypes.hongbao_rainNotice, this.onRainNotice)
  }

  /** Replaces the remaining packets. Kind 0 only removes them. */
  private onRainNotice({ data: kind }: EventOf<'hongbao_rainNotice'>) {
    this.clear()
    if (kind > 0) for (let i = 0; i < PACKETS; i++) this.drop(kind)
  }
  private drop(kind: number) {
    const packet = this.layer.addChild(new HongbaoDropItem(kind), DEPTH)
    packet.setPosition(platform.random() * gameData.screenWidth * 0.6 + 200, platform.random() * -100)
    this.packets.add(packet)
    onPress(packet.icon, () => this.claim(packet, kind))
  }
  private claim(packet: HongbaoDropItem, kind: number) {
    app.commonMessageSender.sendHongbaoClaim(kind)
    const position = { x: packet.x + packet.icon.x, y: packet.y + packet.icon.y }
    app.effectFactory.attachEffect(FIGURETYPE.HONGBAO_CLICK_EFFECT, { container: this.layer, depth: DEPTH, position })
    this.packets.delete(packet)
    packet.dispose()
  }

  clear() {
    for (const packet of this.packets) packet.dispose()
    this.packets.clear()
  }
  dispose() {
    this.ties.cut()
    this.clear()
  }
}
