import { buildContent } from '../content/build'
import { measureBags } from '../test/bench/bags'
import { measureFights } from '../test/bench/fights'
import type { Figure } from '../test/bench/figures'
import { measurePaths } from '../test/bench/paths'
import { measureTables } from '../test/bench/tables'
import { measureVillage } from '../test/bench/village'
import { measureWalks } from '../test/bench/walks'
import { openGame } from '../test/browser/browser'

if (!(await buildContent())) process.exit(1)
const figures: Figure[] = [
  ...measureTables(),
  ...measurePaths(),
  ...measureFights(),
  ...(await measureVillage()),
  ...(await measureWalks()),
  ...(await measureBags()),
]
const game = await openGame({ address: 'test/bench/page.html', fromSources: true })
await game.page.waitForFunction(() => 'measure' in window)
figures.push(...(await game.page.evaluate(() => (window as unknown as { measure(): Promise<Figure[]> }).measure())))
await game.close()

for (const { name, value, most } of figures) {
  console.log(`${value > most ? 'TOO HIGH' : 'ok'.padEnd(8)}  ${value.toFixed(2)} of at most ${most}  ${name}`)
}
process.exit(figures.some(({ value, most }) => value > most) ? 1 : 0)
