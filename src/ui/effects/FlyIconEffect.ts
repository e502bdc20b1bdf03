import { app, gameData } from '../../core/app'
import { Ties } from '../../core/Ties'
import type { ItemTemplateInfo } from '../../data/tables/ItemTemplateInfo'
import { ITEMGETTYPE } from '../../data/types/ItemGetType'
import { platform } from '../../platform/Platform'
import { SheetIcon } from '../grids/SheetIcon'

/** The point where icons vanish, from the top right corner of the screen. */
const GOAL = { x: 111, y: 219 }
/** Distance from the goal at which an icon has arrived. */
const ARRIVAL_DISTANCE = 50
/** Seconds. */
const LONGEST_FLIGHT = 1.7
/** Acceleration towards the goal. */
const PULL = { x: 24, y: 15 }
const ABOVE_ICONS = 99
/** Seconds to wait by kind of gain, because these play their own effect first. */
const waits: Readonly<Record<number, number>> = { 53: 3, 56: 3 }

/**
 * Kinds of gains that come from the map. All others come from a window and fly above it, as do all gains while a window
 * hides the map.
 */
const fromMap: readonly number[] = [ITEMGETTYPE.ItemGetOnScene, ITEMGETTYPE.ItemCommonUpdate]

const scatter = (value: number, spread: number) => value + (platform.random() - 0.5) * spread

/** The icon of a gained item, which jumps out of the middle of the screen and falls into the top right corner. */
export class FlyIconEffect {
  private readonly icon = app.displayPool.take(SheetIcon)
  private readonly ties = new Ties(this)
  private ticks: number
  // Distances from the goal, to the left and down
  private x = scatter(gameData.screenWidth / 2, 100)
  private y = scatter(gameData.screenHeight / 2, 140)
  private speedX = scatter(20, 20)
  private speedY = scatter(gameData.screenHeight / 30, 3)

  constructor(template: ItemTemplateInfo, getType: number) {
    const { resourcePaths, ticker, layerManager, eventBus } = app
    this.ticks = -(waits[getType] ?? 0) * ticker.framesPerSecond
    this.icon.showIcon(resourcePaths.getSceneIconSheetPath(), resourcePaths.getSceneIconFrame(template.gainIcon))
    this.icon.setPosition(-100, -100)
    const { hudLayer, topLayer } = layerManager
    const layer = fromMap.includes(getType) && hudLayer.visible ? hudLayer : topLayer
    layer.addChild(this.icon, ABOVE_ICONS)
    this.ties.everyFrame(this.fly)
    this.ties.listen(eventBus, gameData.eventTypes.common_resetGame, this.dispose)
  }

  private fly(_seconds: number, frames: number) {
    const { framesPerSecond, tickTime } = app.ticker
    const time = tickTime * frames
    this.ticks += frames
    if (this.ticks <= 0) return
    if (this.ticks >= framesPerSecond * LONGEST_FLIGHT || this.x <= ARRIVAL_DISTANCE || this.y <= ARRIVAL_DISTANCE)
      return this.dispose()
    this.speedX -= PULL.x * time
    this.speedY -= PULL.y * time
    this.x += this.speedX * time
    this.y += this.speedY * time
    this.icon.setPosition(gameData.screenWidth - GOAL.x - this.x, gameData.screenHeight - GOAL.y - this.y)
  }

  dispose() {
    this.ties.cut()
    this.icon.dispose()
  }
}
