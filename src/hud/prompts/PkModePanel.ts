import { app, gameData } from '../../core/app'
import { sayText } from '../../core/say'
import { MAPTYPE } from '../../data/types/MapType'
import { NxNode } from '../../ui/display/NxNode'
import { blockTaps, onPress } from '../../ui/display/onPress'
import { RowList } from '../../ui/lists/RowList'
import { PkModeItemView } from './PkModeItemView'
import type { pkModeTabPanel } from './PkModePanel.layout'

const ROW_HEIGHT = 58
/** Height of the margins above and below the rows. */
const MARGINS = 78
/** The duel mode. It needs no message, because the player knows his opponent. */
const DUEL_MODE = 3

/**
 * Lets the player choose whom to attack, from the modes of the map. It is placed directly on the layer of the main
 * screen.
 */
export class PkModePanel extends NxNode<typeof pkModeTabPanel> {
  private readonly modes = MAPTYPE.getMapTemplate(gameData.currentMapId)?.pkModes ?? []
  private readonly rows = new RowList(
    this.getChildByName('viewList__1'),
    (mode: number) => new PkModeItemView(mode),
    (mode) => this.choose(mode),
  )

  constructor() {
    super('pkModeTabPanel.ExportJson')
    onPress(this.getChildByName('closeBtn'), () => this.dispose())
    const { common_closePopups, common_pkModeChange } = gameData.eventTypes
    // The next map may have other modes.
    this.listen(app.eventBus, common_closePopups, this.dispose)
    // The answer to an earlier choice may come late.
    this.listen(app.eventBus, common_pkModeChange, this.markMode)
    const list = this.getChildByName('viewList__1')
    const height = this.modes.length * ROW_HEIGHT
    const ground = this.getChildByName('bgImg')
    ground.setContentSize(this.width, height + MARGINS)
    blockTaps(ground)
    list.setPosition(list.x, list.y - height)
    list.setViewSize({ width: list.width, height })
    this.rows.show(this.modes)
    this.markMode()
  }
  private markMode() {
    this.rows.choose(gameData.pkMode)
  }

  /** The mode changes only with the server's answer. */
  private choose(mode: number) {
    if (mode === gameData.pkMode) return
    app.sceneModule?.messageSender.pkModeStateSend(mode)
    if (mode !== DUEL_MODE) sayText(`scene.changePkModeTips${mode}`)
    this.dispose()
  }
}
