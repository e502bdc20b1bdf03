import type { NxSprite } from '../../ui/display/NxSprite'

/** Then `fill` puts what belongs there on it. A picture that is lost on its way has no size, and comes once more. */
export function loadMap(picture: NxSprite, name: string, fill: () => void) {
  picture.loadOutPic(`worldMap/${name}`, () => {
    if (picture.width > 1) fill()
  })
}
