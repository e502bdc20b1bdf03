import type { MapTemplateInfo } from '../../data/tables/MapTemplateInfo'
import type { NxSprite } from '../../ui/display/NxSprite'
import { CityMapBtn } from './CityMapBtn'
import { CityMapTitle } from './CityMapTitle'
import { loadMap } from './loadMap'

/** Shows the world with a landmark and a title for each of these maps. */
export function showWorld(picture: NxSprite, maps: readonly MapTemplateInfo[]) {
  loadMap(picture, 'worldMap.png', () => {
    // Titles are above the landmarks and loaded first.
    for (const map of maps) picture.addChild(new CityMapTitle(map), 1)
    for (const map of maps) picture.addChild(new CityMapBtn(map))
  })
}
