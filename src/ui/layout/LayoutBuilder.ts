import { app, gameData } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { LoadingBar } from '../display/LoadingBar'
import { NxCheckBox } from '../display/NxCheckBox'
import type { NxImageView } from '../display/NxImageView'
import { NxNode } from '../display/NxNode'
import type { NxSprite } from '../display/NxSprite'
import { ImageNumberLabel } from '../number/ImageNumberLabel'
import { NxListView } from '../scroll/NxListView'
import { NxTileList } from '../scroll/NxTileList'
import { ScrollContainer } from '../scroll/ScrollContainer'
import type { ElementOptions, LayoutElement, Widgets } from './layout'

type Makers = { [K in keyof Widgets]: (options: ElementOptions) => Widgets[K] }

const makers: Makers = {
  node: ({ size }) => withSize(new NxNode(), size),
  sprite: (options) => withPicture(app.uiFactory.newNxSprite(), options),
  image: (options) => withStretchedPicture(app.uiFactory.newNxImageView(), options),
  button: ({ text, fontSize, ...options }) => {
    const button = withStretchedPicture(app.uiFactory.newNxImageButton(), options)
    if (text || fontSize) button.setCaption(text, fontSize)
    return button
  },
  label: ({ text = '', fontSize, align, valign, box, maxWidth, shadow }) => {
    const label = app.uiFactory.newNxLabel(fontSize, shadow, box)
    // Texts in layouts are centred by default.
    label.setAlignment(align ?? 'center', valign ?? 'center')
    label.setColor(COLORTYPE.textBrown)
    label.setString(text)
    if (maxWidth) label.setMaxWidth(maxWidth)
    return label
  },
  checkBox: ({ text = '', fontSize }) => {
    const box = new NxCheckBox()
    box.setString(text, fontSize)
    return box
  },
  listView: ({ direction = 'vertical', size = [0, 0], spacing = 0 }) => {
    const list = new NxListView()
    list.initUI(direction, { width: size[0], height: size[1] })
    list.setItemSpacing(spacing)
    return list
  },
  tileContainer: ({ spacing = 0, ...options }) => {
    const list = scroll(new NxTileList(), options)
    list.setRowSpacing(spacing)
    return list
  },
  scrollView: (options) => scroll(new ScrollContainer(), options),
  imageNumber: ({ text = '', style = 0 }) => {
    const label = new ImageNumberLabel()
    label.setType(style)
    label.setString(text)
    return label
  },
  loadingBar: ({ percent = 100, ...options }) => {
    const bar = withStretchedPicture(new LoadingBar(), options)
    bar.setPercent(percent)
    return bar
  },
}

function withSize<T extends NxNode>(node: T, size?: [number, number]) {
  if (size) node.setContentSize(...size)
  return node
}
function withPicture<T extends NxSprite>(sprite: T, { frame, outPic }: ElementOptions) {
  if (frame) sprite.setFrame(frame)
  if (outPic) sprite.loadOutPic(outPic)
  return sprite
}
/** Sets the picture and stretches it to the size in the layout, by nine slices if the frame has them. */
function withStretchedPicture<T extends NxImageView>(view: T, options: ElementOptions) {
  withPicture(view, options).setScale9Enabled(true)
  return withSize(view, options.size)
}
function scroll<T extends ScrollContainer>(container: T, { direction = 'vertical', size = [0, 0] }: ElementOptions) {
  container.initUI({ width: size[0], height: size[1] })
  container.setScrollDir(direction)
  return container
}

/** Creates the widgets of a layout. */
export class LayoutBuilder {
  /** Adds the widgets to `root` and returns them by name. Returns an empty map if no archive contains the layout. */
  build(name: string, root: NxNode): Map<string, NxNode> {
    const widgets = new Map<string, NxNode>()
    const layout = gameData.uiLayoutList.getLayout(name)
    if (!layout) return widgets
    root.setContentSize(...layout.size)
    for (const [name, element] of Object.entries(layout.nodes)) {
      const widget = makers[element.kind](element)
      widget.name = name
      this.place(widget, element)
      const parent = element.in ? widgets.get(element.in) : root
      parent?.addChild(widget, element.depth ?? 0)
      widgets.set(name, widget)
    }
    return widgets
  }

  private place(widget: NxNode, element: LayoutElement) {
    const { x, y, anchor, scale, rotation, tag, opacity, color, visible, touch } = element
    if (anchor) widget.setAnchorPoint(...anchor)
    widget.setPosition(x, y)
    if (typeof scale === 'number') widget.setScale(scale)
    else if (scale) widget.setScale(...scale)
    if (rotation !== undefined) widget.setRotation(rotation)
    if (tag !== undefined) widget.tag = tag
    if (opacity !== undefined) widget.setOpacity(opacity)
    if (color !== undefined) widget.setColor(color)
    if (visible === false) widget.setVisible(false)
    if (touch === false) widget.setTouchEnabled(false)
  }

  // Part of the agreed interface, not called yet

  /** Sets a frame and stretches it by nine slices if it has known ones. */
  setFrameAnd9CapRect(view: NxImageView, frame: string) {
    view.setFrame(frame)
    view.setScale9Enabled(view.hasKnownInsets)
  }
}
