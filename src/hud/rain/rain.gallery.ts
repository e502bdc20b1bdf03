import { specimen } from '../../gallery/gallery'
import { NxNode } from '../../ui/display/NxNode'
import { HongbaoDropItem } from './HongbaoDropItem'

specimen('HongbaoDropItem', 'kinds', () => {
  const rain = new NxNode()
  rain.setContentSize(920, 300)
  for (const [i, kind] of [1, 6, 3, 10].entries()) rain.addChild(new HongbaoDropItem(kind)).setPositionX(250 * i)
  return rain
})
