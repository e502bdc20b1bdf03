import { app, gameData } from '../../core/app'
import { specimen } from '../../gallery/gallery'
import { NxNode } from '../display/NxNode'
import { BlinkImageEffect } from './BlinkImageEffect'
import { RotateImageEffect } from './RotateImageEffect'
import { ScrollTextureNode } from './ScrollTextureNode'
import { ShakeNodeEffect } from './ShakeNodeEffect'

const WINE = 200201

specimen('GainEffectQueue', 'gains', () => {
  for (let i = 0; i < 20; i++) {
    app.gainEffectQueue.addGainItem(WINE, 0)
    app.gainEffectQueue.addGetExpEffect(1500 * (i + 1), 15000, i % 2 > 0)
  }
})
specimen('GridEffectMoveUtil', 'cells', () => {
  const all = new NxNode()
  const cells = Array.from({ length: 6 }, (_, i) => {
    const cell = app.uiFactory.newItemGrid()
    cell.setTempInfoId(WINE)
    cell.setPosition(i * 100, 0)
    all.addChild(cell)
    return cell
  })
  all.setContentSize(600, 86)
  app.gridEffectMoveUtil.start(cells)
  all.atEnd(() => app.gridEffectMoveUtil.stop(cells))
  return all
})
class ShakenButton extends NxNode {
  constructor() {
    super()
    const button = this.addChild(app.uiFactory.newNxSprite())
    button.setFrame('btnNew/ui_btn2_1.png')
    this.keep(new ShakeNodeEffect(button, 30)).start()
  }
}
specimen('Effects', 'pictures', () => {
  const all = new NxNode()
  const path = (name: string) => app.resourcePaths.getOutpicSource(name)
  const flow = new ScrollTextureNode([path('loadingBg0.jpg'), path('ui_panelBg1.png')], 200, { x: 0.1, y: 0 })
  flow.setAnchorPoint(0.5, 0.5)
  const nodes = [
    new BlinkImageEffect('effect/effect_10.png', 5),
    new RotateImageEffect('effect/effect_10.png'),
    new ShakenButton(),
    flow,
  ]
  nodes.forEach((node, i) => {
    node.setPosition(i * 200, 0)
    all.addChild(node)
  })
  all.setPosition(gameData.screenWidth / 2 - 300, gameData.screenHeight / 2)
  app.layerManager.mainmenuUnhideContainer.addChild(all)
})
