import { app } from '../../core/app'
import { specimen } from '../../gallery/gallery'
import { HongbaoDropItem } from './HongbaoDropItem'

specimen('HongbaoDropItem', 'kinds', () => {
  for (const [i, kind] of [1, 6, 3, 10].entries()) {
    app.layerManager.topLayer.addChild(new HongbaoDropItem(kind)).setPosition(150 + 250 * i, 0)
  }
})
