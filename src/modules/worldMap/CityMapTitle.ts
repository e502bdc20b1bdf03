import { app, gameData } from '../../core/app'
import type { MapTemplateInfo } from '../../data/tables/MapTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { NxSprite } from '../../ui/display/NxSprite'
import { onPress } from '../../ui/display/onPress'
import { isLocked, travelTo } from './travel'

/** Height of the levels below the name. */
const LEVELS = 24

/** The name of a map, its levels, and whether the player can go there. A tap travels there. */
export class CityMapTitle extends NxSprite {
  private lockIcon: NxSprite | undefined

  constructor(readonly map: MapTemplateInfo) {
    super()
    const { x, y } = map.worldMapTitlePoint
    this.setPosition(x, y)
    // Its parts are placed relative to its picture, which is loaded later.
    this.setContentSize(105, 33)
    this.loadOutPic(`worldMap/worldMapTitle${map.tileFolder}.png`)
    if (map.mapId === gameData.currentMapId) {
      const mark = this.addChild(app.uiFactory.newNxSprite())
      mark.loadOutPic('worldMap/ui_selectTitle.png')
      mark.setPosition(52.5, 16.5)
    }
    const level = this.addChild(app.uiFactory.newNxLabel(20))
    level.setColor(COLORTYPE.white)
    level.enableOutline()
    level.setString(`${map.minLevel}-${map.maxLevel}级`)
    level.setPosition(54, -8)
    this.updateLockState()
    onPress(this, () => travelTo(map))
    this.extendTouchArea(0, -LEVELS, 0, LEVELS)
    this.listen(gameData.selfPlayerInfo, gameData.eventTypes.playerInfo_levelUpdate, this.updateLockState)
  }

  private updateLockState() {
    if (isLocked(this.map) === !!this.lockIcon) return
    this.lockIcon?.dispose()
    this.lockIcon = undefined
    if (!isLocked(this.map)) return
    this.lockIcon = this.addChild(app.uiFactory.newNxSprite())
    this.lockIcon.setFrame('iconNew/ui_lockIcon1.png')
    this.lockIcon.setPosition(53, 47)
  }
}
