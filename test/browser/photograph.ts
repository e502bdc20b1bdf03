import { openGame } from './browser'

/** Photographs the widgets of the gallery whose address holds one of the words; all of them without any. */
const words = process.argv.slice(2)
const density = 1
const game = await openGame({ address: 'gallery.html', deviceScaleFactor: density })
const { page } = game
await page.waitForSelector('body[data-shown]', { timeout: 60_000 })
const addresses = await page.$$eval('nav a', (links) => links.map((link) => decodeURI(link.getAttribute('href') ?? '')))
await page.addStyleTag({ content: 'nav { display: none }' })
for (const address of addresses.filter((one) => !words.length || words.some((word) => one.includes(word)))) {
  await page.evaluate((hash) => (location.hash = hash), address)
  await page.waitForFunction((hash) => decodeURI(document.body.dataset.shown ?? '') === hash, address)
  // Pictures of their own may still be on their way.
  await page.waitForTimeout(500)
  const name = address.slice(1).replace(/[/ ]+/g, '-')
  await game.screenshot(name)
  console.log(`test/screenshots/${name}.png`)
}
for (const error of new Set(game.errors)) console.log(error)
await game.close()
process.exit()
