import type { NxSprite } from '../ui/display/NxSprite'

/** Shows pictures of the skin folder on their sprites. Calls `done` once all are loaded. */
export function showPictures(pictures: readonly (readonly [sprite: NxSprite, name: string])[], done: () => void) {
  const missing = new Set(pictures.map(([sprite]) => sprite))
  for (const [sprite, name] of pictures) {
    sprite.loadOutPic(name, () => {
      // Pictures that failed to load are retried and arrive later.
      if (sprite.width) missing.delete(sprite)
      if (!missing.size) done()
    })
  }
}
