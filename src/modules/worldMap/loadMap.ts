import type { NxSprite } from '../../ui/display/NxSprite'

/** Loads the picture of a map and then calls `fill` once. A lost picture has no size and is reported twice. */
export function loadMap(picture: NxSprite, name: string, fill: () => void) {
  let isFilled = false
  picture.loadOutPic(`worldMap/${name}`, () => {
    if (isFilled || !picture.width) return
    isFilled = true
    fill()
  })
}
