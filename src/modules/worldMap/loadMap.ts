import type { NxSprite } from '../../ui/display/NxSprite'

/** Then `fill` puts what belongs there on it. A picture that is lost on its way has no size, and is told of twice. */
export function loadMap(picture: NxSprite, name: string, fill: () => void) {
  let isFilled = false
  picture.loadOutPic(`worldMap/${name}`, () => {
    if (isFilled || !picture.width) return
    isFilled = true
    fill()
  })
}
