import { app, gameData } from '../../../core/app'
import { say } from '../../../core/say'
import { MS } from '../../../core/utils/times'
import { COLORTYPE } from '../../../data/types/ColorType'
import { MAPTYPE } from '../../../data/types/MapType'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { platform } from '../../../platform/Platform'
import type { NxNode } from '../../../ui/display/NxNode'
import { ImageNumberLabel } from '../../../ui/number/ImageNumberLabel'
import { BaseMoveEffecIconView } from '../BaseMoveEffecIconView'
import type { LocalIconController } from '../LocalIconController'

const CLOCK_SCALE = 0.7
const TEXT_COLOR = 0xe5c7b3
/** Frames between two updates, because each new text has to be drawn and nobody reads faster. */
const PLACE_EVERY = 30
/** Milliseconds between two checks of the device. */
const DEVICE_EVERY = 15_000
/** Percent. The battery is red below this. */
const BATTERY_LOW = 20

/** The types of networks that have a mark. The player can't change the others. */
const networkMarks: Record<number, string> = { 2: 'sceneIconNew/wifiIcon.png', 3: 'sceneIconNew/dataIcon.png' }

/**
 * The corner of the screen: the own role's position, the server's time, and the state of the device. A tap opens the
 * map.
 */
export class MenuSmallMapIcon extends BaseMoveEffecIconView {
  protected override readonly reach = { x: 73, y: 43.5 }
  /** Everything but the clock. */
  private readonly marks: NxNode[] = []
  private readonly mapName = this.addLabel(0.5)
  private readonly place = this.addLabel(-26.5)
  private readonly network = this.addMark(app.uiFactory.newNxSprite(), -50.5, 28.5)
  private readonly charging = this.addMark(app.uiFactory.newNxSprite(), 7, 28)
  private readonly battery = this.addMark(app.uiFactory.newNxSprite(), -17, 27.5)
  private readonly batteryBar = this.addMark(
    app.uiFactory.newLoadingBar('barNew/batteryGreenBar.png'),
    -16.5,
    27.5,
    1003,
  )
  private readonly clock = this.addToMap(new ImageNumberLabel(), 40, 27.5, 1002)

  private readonly roleList
  private framesSinceStep = PLACE_EVERY
  private placeX = Number.NaN
  private placeY = Number.NaN
  private minute = Number.NaN
  private deviceSeenAt = Number.NEGATIVE_INFINITY

  constructor(owner: LocalIconController) {
    super(owner, 'sceneIconNew/ui_smallMapIcon.png', app.layerManager.mainmenuUnhideContainer)
    this.roleList = owner.controller.sceneInfo.roleList
    this.clock.setType(0, undefined, CLOCK_SCALE)
    this.charging.setFrame('sceneIconNew/batteryChargeIcon.png')
    this.battery.setFrame('sceneIconNew/batteryIcon.png')
    this.setPosition(gameData.screenWidth - 74, gameData.screenHeight - 43.5)
  }
  private addToMap<N extends NxNode>(node: N, x: number, y: number, depth: number) {
    return this.addPart(node, { x, y, depth, container: app.layerManager.mainmenuUnhideContainer })
  }
  private addMark<N extends NxNode>(node: N, x: number, y: number, depth = 1002) {
    this.marks.push(node)
    return this.addToMap(node, x, y, depth)
  }
  private addLabel(y: number) {
    const label = this.addMark(app.uiFactory.newNxLabel(18, true), 2, y, 1004)
    label.setColor(TEXT_COLOR)
    return label
  }

  override start() {
    super.start()
    const { eventTypes } = gameData
    this.ties.listen(app.eventBus, eventTypes.common_closePopups, this.updateMapName)
    this.ties.everyFrame(this.tick)
    this.updateMapName()
  }

  // The own role's position

  /** Called on each map, because its start closes all windows. */
  private updateMapName() {
    this.mapName.setString(MAPTYPE.getMapTemplate(gameData.currentMapId)?.name ?? '')
  }
  private updatePlace() {
    const { selfRole } = this.roleList
    if (!selfRole) return
    const x = Math.round(selfRole.scenePos.x)
    const y = Math.round(selfRole.scenePos.y)
    if (x === this.placeX && y === this.placeY) return
    this.placeX = x
    this.placeY = y
    this.place.setString(`${x},${y}`)
  }

  // Time and device

  private tick(_seconds: number, frames: number) {
    this.framesSinceStep += frames
    if (this.framesSinceStep >= PLACE_EVERY) {
      this.framesSinceStep = 0
      this.updatePlace()
    }
    const minute = Math.floor(gameData.serverTime.getServerTime() / MS.minute)
    if (minute !== this.minute) this.showTime(minute)
    const now = platform.clock.elapsed()
    if (now - this.deviceSeenAt < DEVICE_EVERY) return
    this.deviceSeenAt = now
    this.showDevice()
  }
  private showTime(minute: number) {
    const { serverTime } = gameData
    this.minute = minute
    this.clock.setNumber(serverTime.secondsToHourMinStr(serverTime.getSecondsOfDay()))
  }
  private showDevice() {
    const battery = app.sdk.getBattery()
    this.battery.setVisible(battery >= 0)
    this.batteryBar.setVisible(battery >= 0)
    this.batteryBar.setPercent(battery)
    this.batteryBar.setFrame(battery < BATTERY_LOW ? 'barNew/batteryBar.png' : 'barNew/batteryGreenBar.png')
    this.charging.setVisible(app.sdk.isCharging() === 1)
    const mark = networkMarks[app.sdk.getNetworkState()]
    this.network.setVisible(mark !== undefined)
    if (mark) this.network.setFrame(mark)
  }

  // Touches

  override setPressed(isPressed: boolean) {
    this.icon.setScale(isPressed ? 0.98 : 1)
    this.clock.setScale(isPressed ? 0.6 : CLOCK_SCALE)
    for (const mark of this.marks) mark.setScale(isPressed ? 0.9 : 1)
  }
  override onClick() {
    super.onClick()
    if (gameData.selfPlayerInfo.escorting) say('护送中')
    else if (!MAPTYPE.getMapTemplate(gameData.currentMapId)?.isArea) say('此场景不能使用传送功能', COLORTYPE.red)
    else app.moduleManager.openModule(MODULETYPE.worldMap, [PANELTABTYPE.mapArea])
  }
}
