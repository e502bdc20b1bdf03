import { app } from '../../core/app'
import { ICONTYPE } from '../../data/types/IconType'
import { SOUNDTYPE } from '../../data/types/SoundType'
import type { TouchListener } from '../../platform/engine/TouchDispatcher'
import { MainView } from '../MainView'
import { BaseIconView } from './BaseIconView'
import type { LocalIconController } from './LocalIconController'

/** Distance from the joystick's middle in which a finger belongs to it, to each side. */
const PAD_REACH = 78
/** Points. A finger that moves further up mounts the own role; further down, it dismounts. */
const SWIPE = 100
/** The touch zone of a selected player's head, which open rows cover. */
const UNDER_ROWS = 2

/** Receives all touches that no panel has taken, and gives each to a zone, an icon or the map. */
export class IconTouches implements TouchListener {
  readonly everywhere = true
  private startY = 0
  private isOnMap = false
  private pressedIcon: BaseIconView | undefined
  private pressedZone: number | undefined

  constructor(private readonly owner: LocalIconController) {}

  get ignoresSecondTap() {
    return this.pressedIcon?.ignoresSecondTap ?? false
  }

  began(x: number, y: number) {
    this.releaseTouch()
    this.startY = y
    if (this.isOnPad(x, y)) return false
    const icon = this.findIcon(x, y)
    const zone = this.findZone(x, y)
    const isHidden = zone === UNDER_ROWS && this.owner.folds.isTopOpen
    if (icon) this.press(icon)
    else if (zone !== undefined && !isHidden) this.pressedZone = zone
    else this.beginOnMap()
    return true
  }

  private isOnPad(x: number, y: number) {
    const pad = this.owner.getIcon(ICONTYPE.controlPad)
    return !!pad?.isOnScreen && Math.abs(x - pad.x) <= PAD_REACH && Math.abs(y - pad.y) <= PAD_REACH
  }
  private findZone(x: number, y: number) {
    for (const id of app.touchZones.keys()) if (isInZone(id, x, y)) return id
    return undefined
  }
  private findIcon(x: number, y: number) {
    for (const icon of this.owner.allIcons()) if (icon instanceof BaseIconView && icon.hitTest({ x, y })) return icon
    return undefined
  }

  private press(icon: BaseIconView) {
    this.pressedIcon = icon
    icon.setPressed(true)
    this.owner.onIconPressed(icon)
  }
  private beginOnMap() {
    this.isOnMap = true
    if (this.owner.mainMenu.viewType !== MainView.arena) this.owner.folds.foldAll(true, { always: true })
  }

  ended(x: number, y: number) {
    const { isOnMap, pressedIcon: icon, pressedZone: zone } = this
    this.releaseTouch()
    if (isOnMap) this.endOnMap(x, y)
    else if (icon?.hitTest({ x, y })) {
      this.owner.folds.cancelAutoFold()
      answer(() => icon.onClick())
    } else if (zone !== undefined && isInZone(zone, x, y)) answer(() => app.touchZones.get(zone)?.action())
  }
  private endOnMap(x: number, y: number) {
    const { walkController, viewController } = this.owner.controller.sceneModule
    const rise = y - this.startY
    if (Math.abs(rise) > SWIPE) walkController.rideHorse(rise > 0, rise > 0)
    else viewController.touchMap(Math.ceil(x), Math.ceil(y))
    this.owner.folds.setBottomFold(true)
  }

  cancelled() {
    this.releaseTouch()
  }
  /** An icon that was removed meanwhile has returned its pictures to the pool. */
  private releaseTouch() {
    if (this.pressedIcon?.touchEnabled) this.pressedIcon.setPressed(false)
    this.pressedIcon = undefined
    this.pressedZone = undefined
    this.isOnMap = false
  }
}

/** Plays the click sound of all buttons. */
function answer(act: () => void) {
  app.soundManager.playSound(SOUNDTYPE.BTN_CLICK)
  act()
}

function isInZone(id: number, x: number, y: number) {
  const zone = app.touchZones.get(id)
  if (!zone) return false
  return x >= zone.x && x <= zone.x + zone.width && y >= zone.y && y <= zone.y + zone.height
}
