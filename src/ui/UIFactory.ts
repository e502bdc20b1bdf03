import { app } from '../core/app'
import { COLORTYPE } from '../data/types/ColorType'
import type { Size } from '../platform/engine/EngineNode'
import { platform } from '../platform/Platform'
import { ClippingNode } from './display/ClippingNode'
import { LoadingBar } from './display/LoadingBar'
import { NxDrawNode } from './display/NxDrawNode'
import { NxImageButton } from './display/NxImageButton'
import { NxImageView } from './display/NxImageView'
import { DEFAULT_FONT_SIZE, NxLabel } from './display/NxLabel'
import { NxNode } from './display/NxNode'
import { NxSprite } from './display/NxSprite'
import { ProgressTimer } from './display/ProgressTimer'
import { SpriteButton } from './display/SpriteButton'
import { SpriteProgressBar } from './display/SpriteProgressBar'
import type { GridOptions } from './grids/BaseGrid'
import { ItemGrid } from './grids/ItemGrid'
import { NxListView } from './scroll/NxListView'
import { NxRichText } from './text/NxRichText'
import { NxTextField } from './text/NxTextField'
import { RichLabel } from './text/RichLabel'

/** Creates widgets. Frequent ones come from a pool and return to it when they are disposed of. */
export class UIFactory {
  newNxSprite = () => app.displayPool.take(NxSprite)
  newNxImageView = () => app.displayPool.take(NxImageView)
  newNxButton = () => app.displayPool.take(SpriteButton)
  newNxImageButton = () => app.displayPool.take(NxImageButton)

  /** Creates a stretched picture whose corners keep their size. */
  newBoard(frame: string, width: number, height: number) {
    const board = this.newNxImageView()
    board.setFrame(frame)
    board.setScale9Enabled(true)
    board.setContentSize(width, height)
    return board
  }

  /** Creates a label in the color of system texts. */
  newNxLabel(fontSize = DEFAULT_FONT_SIZE, shadowed = false, dimensions: readonly [number, number] = [0, 0]) {
    const label = app.displayPool.take(NxLabel)
    label.setFontSize(fontSize)
    label.setDimensions(...dimensions)
    if (shadowed) label.enableShadow()
    label.setColor(COLORTYPE.system)
    return label
  }

  /** Creates a cell for an item. By default the icon is in its middle. */
  newItemGrid(options?: GridOptions) {
    const grid = app.displayPool.take(ItemGrid)
    grid.initGrid(options)
    return grid
  }

  // Skeletal animations. `undefined` in browsers
  newArmatureNode = (name: string, onEvent: (event: string) => void) => platform.bones?.newArmature(name, onEvent)
  newSpine = (name: string) => platform.bones?.newSkeleton(name)

  newNxNode = () => new NxNode()
  newClippingNode = () => new ClippingNode()
  newNxDrawNode = () => new NxDrawNode()
  newListView = () => new NxListView()

  newRichLabel(
    width: number,
    text = '',
    color: number = COLORTYPE.system,
    fontSize = DEFAULT_FONT_SIZE,
    canClick = true,
  ) {
    return new RichLabel(width, text, color, fontSize, canClick)
  }
  newRichText = () => new NxRichText()
  newNxTextField(size: Size, maxLength: number, fontSize?: number, color?: number, placeHolder?: string) {
    return new NxTextField(size, maxLength, fontSize, color, placeHolder)
  }

  newSpriteProgressBar = (frame: string, fullLength: number) => new SpriteProgressBar(frame, fullLength)
  newLoadingBar(frame: string) {
    const bar = new LoadingBar()
    bar.setFrame(frame)
    return bar
  }
  newProgressTimer(frame: string) {
    const timer = new ProgressTimer()
    timer.setFrame(frame)
    return timer
  }
}
