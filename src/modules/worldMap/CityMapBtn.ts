import { gameData } from '../../core/app'
import type { MapTemplateInfo } from '../../data/tables/MapTemplateInfo'
import { ColorMode } from '../../platform/engine/colorModes'
import { onPress } from '../../ui/display/onPress'
import { SpriteButton } from '../../ui/display/SpriteButton'
import { isLocked, travelTo } from './travel'

/** The landmark of a map. It is gray if the player cannot go there. */
export class CityMapBtn extends SpriteButton {
  constructor(readonly map: MapTemplateInfo) {
    super()
    const { x, y } = map.worldMapIconPoint
    this.setPosition(x, y)
    this.loadOutPic(`worldMap/worldMapIcon${map.tileFolder}.png`)
    this.updateLockState()
    this.listen(gameData.selfPlayerInfo, gameData.eventTypes.playerInfo_levelUpdate, this.updateLockState)
    onPress(this, () => travelTo(map))
  }

  private updateLockState() {
    this.setColorMode(isLocked(this.map) ? ColorMode.gray : ColorMode.normal)
  }
}
