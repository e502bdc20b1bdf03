import type { LoadingBar } from '../display/LoadingBar'
import type { NxCheckBox } from '../display/NxCheckBox'
import type { NxImageButton } from '../display/NxImageButton'
import type { NxImageView } from '../display/NxImageView'
import type { NxLabel } from '../display/NxLabel'
import type { NxNode } from '../display/NxNode'
import type { NxSprite } from '../display/NxSprite'
import type { ImageNumberLabel } from '../number/ImageNumberLabel'
import type { NxListView } from '../scroll/NxListView'
import type { NxTileList } from '../scroll/NxTileList'
import type { ScrollContainer } from '../scroll/ScrollContainer'
import { spaced } from '../text/spaced'

/** The widget for each kind of element. */
export interface Widgets {
  node: NxNode
  sprite: NxSprite
  image: NxImageView
  button: NxImageButton
  label: NxLabel
  checkBox: NxCheckBox
  listView: NxListView
  tileContainer: NxTileList
  scrollView: ScrollContainer
  imageNumber: ImageNumberLabel
  loadingBar: LoadingBar
}
type Kind = keyof Widgets

interface Place {
  /** Name of the parent widget. By default the window itself. */
  in?: string
  anchor?: [x: number, y: number]
  scale?: number | [x: number, y: number]
  rotation?: number
  depth?: number
  tag?: number
  opacity?: number
  color?: number
  visible?: false
  /** If false, touches pass through a button. */
  touch?: false
}
interface Sized {
  size: [width: number, height: number]
}
interface Framed {
  /** A frame of the interface sheets, such as "btnNew/ui_btn1.png". */
  frame?: string
  /** A separate picture instead of a frame. It is loaded when the window opens. */
  outPic?: string
}
interface Written {
  text?: string
  fontSize?: number
  align?: 'left' | 'center' | 'right'
  valign?: 'top' | 'center' | 'bottom'
  /** Size of the box in which the text wraps. 0 = no limit. */
  box?: [width: number, height: number]
  /** For names and titles. Longer texts become smaller, and finally they are cut. */
  maxWidth?: number
  shadow?: true
}

/** All options of an element, as stored in the archive. */
export interface ElementOptions extends Place, Partial<Sized>, Framed, Written {
  direction?: 'vertical' | 'horizontal'
  spacing?: number
  style?: number
  percent?: number
}
export interface LayoutElement<K extends Kind = Kind> extends ElementOptions {
  kind: K
  x: number
  y: number
}
export type LayoutNodes = Record<string, LayoutElement>
export interface Layout<N extends LayoutNodes = LayoutNodes, Name extends string = string> {
  name: Name
  size: [width: number, height: number]
  nodes: N
}
export type WidgetOf<E> = E extends LayoutElement<infer K> ? Widgets[K] : never

/**
 * Describes the widgets of a window, one per line. Positions are relative to the window, y up. Later widgets are drawn
 * above earlier ones.
 */
export const layout = <Name extends `${string}.ExportJson`, const N extends LayoutNodes>(
  name: Name,
  size: [width: number, height: number],
  nodes: N,
): Layout<N, Name> => ({ name, size, nodes })

const element =
  <K extends Kind, O extends object>(kind: K) =>
  (x: number, y: number, options: O): LayoutElement<K> => ({ kind, x, y, ...options })

// x and y are the position of the anchor: the lower left corner of plain nodes and lists, the middle of all others.
export const node = element<'node', Place & Partial<Sized>>('node')
export const sprite = element<'sprite', Place & Framed>('sprite')
/** A picture that can be stretched, by nine slices if its frame has them. */
export const image = element<'image', Place & Framed & Partial<Sized>>('image')
type Pressable = Place & Framed & Partial<Sized> & Pick<Written, 'text' | 'fontSize'>
/** A button with a centred caption. With `outPic` it needs a size, so that it works before its picture is loaded. */
export const button = element<'button', Pressable & ({ frame: string } | Sized)>('button')
/** The main action of a window. There is one, at the lower right. */
export const mainButton = (x: number, y: number, options: Partial<Pressable> = {}) =>
  button(x, y, { frame: 'btnNew/ui_btn2_1.png', size: [172, 54], fontSize: 24, ...options })
/** Another action. */
export const sideButton = (x: number, y: number, options: Partial<Pressable> = {}) =>
  button(x, y, { frame: 'btnNew/ui_btn2_2.png', size: [140, 54], fontSize: 22, ...options })
/** Another action, as large as the main button beside it. */
export const secondButton = (x: number, y: number, options: Partial<Pressable> = {}) =>
  sideButton(x, y, { size: [172, 54], fontSize: 24, ...options })
export const label = element<'label', Place & Written>('label')
export const title = (x: number, y: number, text: string) =>
  label(x, y, { text: spaced(text), fontSize: 24, color: 0x64312c })
/** The title at the top of a window. */
export const windowTitle = (text = '') => title(600, 678, text)
export const checkBox = element<'checkBox', Place & Written>('checkBox')
export const listView = element<'listView', Place & Sized & Pick<ElementOptions, 'direction' | 'spacing'>>('listView')
export const tileContainer = element<'tileContainer', Place & Sized & Pick<ElementOptions, 'direction' | 'spacing'>>(
  'tileContainer',
)
export const scrollView = element<'scrollView', Place & Sized & Pick<ElementOptions, 'direction'>>('scrollView')
export const imageNumber = element<'imageNumber', Place & Pick<ElementOptions, 'text' | 'style'>>('imageNumber')
export const loadingBar = element<'loadingBar', Place & Framed & Partial<Sized> & { percent?: number }>('loadingBar')

/** The middle of an empty list: a picture and a sentence that say what is missing. */
export const emptySign = (x: number, y: number, outPic: string, text: string) => ({
  empty: node(x, y, { visible: false }),
  emptyImg: sprite(0, -70, { in: 'empty', anchor: [0.5, 0], outPic }),
  emptyLabel: label(0, -90, { in: 'empty', color: 0x795547, text }),
})

/** Like `emptySign`, for small lists. */
export const emptyNote = (x: number, y: number, text: string) => ({
  empty: label(x, y, { color: 0x795547, text, visible: false }),
})

const grounds: Readonly<Record<string, string>> = { '514 346': 'smallPanelBg.png', '880 550': 'ui_panelBg1.png' }

/** A popup with its background, its title, which can be set later, and its close button. */
export const popup = <Name extends `${string}.ExportJson`, const N extends LayoutNodes>(
  name: Name,
  size: [width: number, height: number],
  text: string,
  nodes: N,
) => {
  const [width, height] = size
  const outPic = grounds[size.join(' ')]
  return layout(name, size, {
    bg: image(width / 2, height / 2, outPic ? { outPic } : { frame: 'boardNew/ui_board1.png', size }),
    titleLabel: title(width / 2, height - 25, text),
    closeBtn: button(width - 28, height - 28, { frame: 'btnNew/ui_closeBtn.png' }),
    ...nodes,
  })
}
