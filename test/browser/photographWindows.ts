import { buildContent } from '../../content/build'
import { openGame } from './browser'
import { size, words } from './commandLine'
import { buildTestedClient } from './testedClient'

// Takes screenshots of the windows of the running game, with all their tabs: `npx tsx test/browser/photographWindows.ts
// 844x390 bag shop`. Windows are named as in `MODULETYPE`. The role has everything unlocked, or nothing with the word
// "new".

const isGrown = !words.includes('new')
const names = words.filter((word) => word !== 'new')
if (!(await buildContent())) process.exit(1)
await buildTestedClient()
const game = await openGame({ ...size, realm: { isGrown } })
await game.enterGame('aqing', '云中鹤')
if (names.length) await game.call('windowTour', 'visit', ...names)
for (;;) {
  const stop = await game.call('windowTour', 'resume')
  if (!stop) break
  const name = ['game', isGrown ? 'grown' : 'new', stop.name, size.name].filter(Boolean).join('-')
  await game.screenshot(name)
  console.log(`test/screenshots/${name}.png`)
}
for (const error of new Set(game.errors)) console.log(error)
await game.close()
process.exit()
