import { app, gameData } from '../../core/app'
import { sayText } from '../../core/say'
import { MAPTYPE } from '../../data/types/MapType'
import { NxNode } from '../../ui/display/NxNode'
import { inList, keepTaps, onPress } from '../../ui/display/onPress'
import { PkModeItemView } from './PkModeItemView'
import type { pkModeTabPanel } from './PkModePanel.layout'

const ROW = { width: 297, height: 58 }
/** Above and below the rows. */
const MARGINS = 78
/** Duelling: the player knows against whom. */
const UNTOLD_MODE = 3

/** Whom the own player may attack: a choice of what the map allows. Lies straight on the layer of the main screen. */
export class PkModePanel extends NxNode<typeof pkModeTabPanel> {
  private readonly modes = MAPTYPE.getMapTemplate(gameData.currentMapId)?.pkModes ?? []
  private selectedItem: PkModeItemView | undefined

  constructor() {
    super('pkModeTabPanel.ExportJson')
    onPress(this.getChildByName('closeBtn'), () => this.dispose())
    const list = this.getChildByName('viewList__1').setCallbacks(this.newRow, (index) => index, this)
    const height = this.modes.length * ROW.height
    const ground = this.getChildByName('bgImg')
    ground.setContentSize(this.width, height + MARGINS)
    keepTaps(ground)
    list.setPosition(list.x, list.y - height)
    list.setViewSize({ width: ROW.width, height })
    list.setFormat(1, this.modes.length, ROW, 0, 0, true)
  }
  private newRow(index: number) {
    const mode = this.modes[index]
    if (mode === undefined) return undefined
    const row = new PkModeItemView(mode)
    onPress(row, () => this.setSeletItem(row), inList)
    if (mode === gameData.pkMode) this.select(row)
    return row
  }

  private select(row: PkModeItemView) {
    this.selectedItem?.setSelect(false)
    this.selectedItem = row
    row.setSelect(true)
  }
  /** The server's answer changes the mode. */
  private setSeletItem(row: PkModeItemView) {
    if (row === this.selectedItem) return
    this.select(row)
    const mode = row.getPkValue()
    if (mode === gameData.pkMode) return
    app.sceneModule?.messageSender.pkModeStateSend(mode)
    if (mode !== UNTOLD_MODE) sayText(`scene.changePkModeTips${mode}`)
    this.dispose()
  }
}
