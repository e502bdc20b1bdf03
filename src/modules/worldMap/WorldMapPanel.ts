import { app, gameData } from '../../core/app'
import { MAPTYPE } from '../../data/types/MapType'
import { BasePanel } from '../../ui/panels/BasePanel'
import type { worldMapPanel } from './WorldMapPanel.layout'
import { showWorld } from './worldPicture'

const mapIds = [9000, 9001, 9002, 9003, 9004, 9005, 9006, 1008, 1009, 1010]
/** Offset from the landmark of the player's map. */
const MARK = { x: 40, y: 60 }
/** Points per frame. */
const BOB = 0.5

/** The world map in its own window. */
export class WorldMapPanel extends BasePanel<typeof worldMapPanel> {
  private readonly personMark = this.getChildByName('personMark')
  private frames = 0
  private isRising = true

  constructor() {
    super('worldMapPanel.ExportJson')
    const maps = mapIds.flatMap((id) => MAPTYPE.getMapTemplate(id) ?? [])
    showWorld(this.getChildByName('worldMap'), maps)
    this.listen(app.eventBus, gameData.eventTypes.common_closePopups, this.dispose)
    const here = maps.find(({ mapId }) => mapId === gameData.currentMapId)?.worldMapIconPoint
    if (!here) return
    this.personMark.setPosition(here.x + MARK.x, here.y + MARK.y)
    this.personMark.setVisible(true)
    this.everyFrame(this.bob)
  }

  private bob() {
    this.personMark.setPositionY(this.personMark.y + (this.isRising ? BOB : -BOB))
    if (++this.frames % app.ticker.frames20 === 0) this.isRising = !this.isRising
  }
}
