import { app } from '../../core/app'
import { NxNode } from '../display/NxNode'
import type { NxSprite } from '../display/NxSprite'

/** A centred number made of pictures of equal width. */
export class NumbersView extends NxNode {
  private sprites: NxSprite[] = []

  constructor(
    /** Path of the pictures, with {0} for the character: "club/clubWinNum{0}.png". */
    private readonly pattern: string,
    /** If true, the pictures are frames of sheets, not files of the skin folder. */
    private readonly isInSheets = false,
  ) {
    super()
  }

  setNum(value: number | string, advance: number) {
    for (const sprite of this.sprites) sprite.dispose()
    const characters = [...String(value)]
    this.sprites = characters.map((character, index) => {
      const sprite = this.addChild(app.uiFactory.newNxSprite())
      const picture = this.pattern.replace('{0}', character)
      if (this.isInSheets) sprite.setFrame(picture)
      else sprite.loadOutPic(picture)
      sprite.setPosition((index - (characters.length - 1) / 2) * advance, 0)
      return sprite
    })
  }
}
