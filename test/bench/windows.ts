import { GameStart } from '../../src/app/GameStart'
import { gameData } from '../../src/core/app'
import { createBrowserPlatform } from '../../src/platform/browser/createBrowserPlatform'
import { makeGameConfig } from '../../src/platform/host/GameConfig'
import { GameScene } from '../../src/platform/host/GameScene'
import { button, image, label, layout, sprite } from '../../src/ui/layout/layout'
import { UILayoutList } from '../../src/ui/layout/UILayoutList'
import { BasePanel } from '../../src/ui/panels/BasePanel'
import { type Figure, median, timeOf } from './figures'

const kinds = [sprite, image, button, label]
const NODES = 100
const hundred = layout(
  'hundred.ExportJson',
  [1000, 600],
  Object.fromEntries(
    Array.from({ length: NODES }, (_, i) => {
      const make = kinds[i % kinds.length] as typeof label
      return [`node${i}`, make((i % 10) * 100, Math.floor(i / 10) * 60, { text: `江湖 ${i}` })]
    }),
  ),
)

export async function measureWindows(): Promise<Figure[]> {
  new GameStart(new GameScene(makeGameConfig(), await createBrowserPlatform('/'), 1280, 720))
  gameData.uiLayoutList.loadData(UILayoutList.pack([hundred]))
  const open = () => {
    const panel = new BasePanel('hundred.ExportJson')
    panel.show()
    return panel
  }
  const first = timeOf(() => open().dispose())
  const again = median(Array.from({ length: 9 }, () => timeOf(() => open().dispose())))
  return [{ name: 'A window of 100 nodes opened again, times the first opening', value: again / first, most: 0.33 }]
}
