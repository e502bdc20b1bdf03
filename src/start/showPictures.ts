import type { NxSprite } from '../ui/display/NxSprite'

/** Shows loose pictures of the skin folder on their sprites; `done` follows when all are there. */
export function showPictures(pictures: readonly (readonly [sprite: NxSprite, name: string])[], done: () => void) {
  let missing = pictures.length
  for (const [sprite, name] of pictures) {
    sprite.loadOutPic(name, () => {
      if (!--missing) done()
    })
  }
}
