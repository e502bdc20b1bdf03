import { test } from 'vitest'
import { openGame } from './browser'

test.concurrent.for([
  { kind: 'new', isGrown: false, pages: 30 },
  { kind: 'grown', isGrown: true, pages: 90 },
])('a $kind role sees something behind every tab of every window', async (role, { expect, onTestFinished }) => {
  const game = await openGame({ width: 844, height: 390, realm: { isGrown: role.isGrown } })
  onTestFinished(() => game.close())
  const unheard: string[] = []
  game.page.on('console', (message) => {
    if (message.text().startsWith('未处理协议')) unheard.push(message.text())
  })
  await game.enterGame('aqing', '云中鹤')

  const seen: string[] = []
  const empty: string[] = []
  for (;;) {
    const stop = await game.call('windowTour', 'resume')
    if (!stop) break
    seen.push(stop.name)
    if (stop.isEmpty) empty.push(stop.name)
    await game.screenshot(`windows-${role.kind}-${stop.name}`)
    expect(game.errors, stop.name).toEqual([])
  }
  expect({ empty, unheard }).toEqual({ empty: [], unheard: [] })
  expect(seen.length).toBeGreaterThan(role.pages)

  await game.call('windowTour', 'rush')
  const nodes = await game.countNodes()
  await game.call('windowTour', 'rush')
  await expect.poll(() => game.countNodes(), { timeout: 30_000, interval: 500 }).toBeLessThanOrEqual(nodes)
})
