import { buildContent } from '../../content/build'
import { openGame } from './browser'
import { size, words } from './commandLine'
import { buildTestedClient } from './testedClient'

// Takes screenshots of the widgets in the gallery whose address contains one of the words, or of all widgets. A size
// such as "844x390" sets the size of the page.

/** Milliseconds. Figures never stop moving, and some popups close by themselves. */
const LONGEST_REVEAL = 1000
if (!(await buildContent())) process.exit(1)
await buildTestedClient()
const game = await openGame({ address: 'gallery.html', ...size })
const { page } = game
const asked = new Set<object>()
page.on('request', (request) => asked.add(request))
page.on('requestfinished', (request) => asked.delete(request))
page.on('requestfailed', (request) => asked.delete(request))
await page.waitForSelector('body[data-shown]')
const addresses = await page.$$eval('nav a', (links) => links.map((link) => decodeURI(link.getAttribute('href') ?? '')))
await page.addStyleTag({ content: 'nav { display: none }' })
for (const address of addresses.filter((address) => !words.length || words.some((word) => address.includes(word)))) {
  await page.evaluate((hash) => (location.hash = hash), address)
  await page.waitForFunction((hash) => decodeURI(document.body.dataset.shown ?? '') === hash, address)
  // Wait until nothing has loaded for a while: pictures may still be drawn, and one may request the next.
  for (let calm = 0; calm < 3; calm = asked.size || (await game.call('inPage', 'isLoading')) ? 0 : calm + 1)
    await page.waitForTimeout(300)
  const name = [address.slice(1).replace(/[/ ]+/g, '-'), size.name].filter(Boolean).join('-')
  // Wait for animations: numbers roll, bars fill, and cells appear one by one.
  let before: Buffer = Buffer.alloc(0)
  let now: Buffer = await game.screenshot(name)
  for (const end = Date.now() + LONGEST_REVEAL; !now.equals(before) && Date.now() < end; ) {
    await page.waitForTimeout(100)
    ;[before, now] = [now, await game.screenshot(name)]
  }
  console.log(`test/screenshots/${name}.png`)
}
for (const error of new Set(game.errors)) console.log(error)
await game.close()
process.exit()
