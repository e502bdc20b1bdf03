import type { NxSprite } from '../ui/display/NxSprite'

/** Shows loose pictures of the skin folder on their sprites; `done` follows when all are there. */
export function showPictures(pictures: readonly (readonly [sprite: NxSprite, name: string])[], done: () => void) {
  const missing = new Set(pictures.map(([sprite]) => sprite))
  for (const [sprite, name] of pictures) {
    sprite.loadOutPic(name, () => {
      // One that got lost comes later.
      if (sprite.width) missing.delete(sprite)
      if (!missing.size) done()
    })
  }
}
