import { afterEach, expect, test } from 'vitest'
import { PAGE_PART } from '../../src/platform/browser/BrowserUpdateView'
import { type BrowserGame, openGame } from './browser'

let game: BrowserGame
afterEach(() => game.close())

/** Whether the progress bar has reached this part. At `PAGE_PART`, only a window of a usable size is missing. */
const isPageLoaded = (part: number) => (document.querySelector('progress')?.value ?? 0) >= part

/** Emulates a phone with a notch on the left and round corners on the right. */
const asPhone = async (page: BrowserGame['page']) => {
  const device = await page.context().newCDPSession(page)
  await device.send('Emulation.setTouchEmulationEnabled', { enabled: true })
  const insets = { left: 40, right: 20, top: 0, bottom: 0 }
  await device.send('Emulation.setSafeAreaInsetsOverride' as never, { insets } as never)
}

test('a phone that is opened upright shows the whole game beside the notch after it is turned', async () => {
  game = await openGame({ width: 390, height: 664, before: asPhone })
  const { page } = game
  await page.waitForFunction(isPageLoaded, PAGE_PART)
  await game.screenshot('phone-1-upright')
  await page.setViewportSize({ width: 760, height: 360 })
  await game.tap('noticeIcon')
  await game.see('游戏公告')
  await game.screenshot('phone-2-turned')
  const places = await page.$$eval('#window, canvas', (elements) =>
    elements.map((element) => {
      const { left, right, top, bottom } = element.getBoundingClientRect()
      return [left, right, top, bottom].map(Math.round)
    }),
  )
  expect(places).toEqual([
    [40, 740, 0, 360],
    [0, 760, 0, 360],
  ])
})

test('a keyboard that shrinks the page does not shrink the game', async () => {
  game = await openGame({ width: 760, height: 360, before: asPhone })
  const { page } = game
  const heightAt = async (height: number) => {
    await page.setViewportSize({ width: 760, height })
    await page.waitForTimeout(500)
    return page.$eval('#window', (element) => element.clientHeight)
  }
  await game.tap('nameLabelBg')
  await page.keyboard.type('aqing')
  expect(await heightAt(150)).toBe(360)
  await game.screenshot('phone-3-keyboard')
  // The back key closes the keyboard, but not the field. A bar of the browser may then take some room.
  expect(await heightAt(330)).toBe(330)
  await heightAt(150)
  // The field closes before the keyboard.
  await page.keyboard.press('Enter')
  expect(await heightAt(150)).toBe(330)
  expect(await heightAt(300)).toBe(300)
})

test('a page without a size starts the game when it gets one', async () => {
  game = await openGame({ address: 'credits.html', width: 640, height: 360 })
  await game.page.evaluate(() => {
    document.body.innerHTML = '<iframe src="/" style="display: none; width: 640px; height: 360px"></iframe>'
  })
  const frame = game.page.frames()[1]
  await frame?.waitForFunction(isPageLoaded, PAGE_PART)
  await game.page.evaluate(() => {
    document.querySelector('iframe')?.removeAttribute('style')
  })
  await frame?.waitForSelector('#start', { state: 'detached' })
})

test('Enter ends the input, but not while Safari confirms composed text', async () => {
  game = await openGame()
  const { page } = game
  await game.tap('nameLabelBg')
  await page.waitForSelector('input')
  await page.dispatchEvent('input', 'keydown', { key: 'Enter', keyCode: 229 })
  expect(await page.$('input')).not.toBeNull()
  await page.keyboard.press('Enter')
  expect(await page.$('input')).toBeNull()
})

test('a touch beside a text field closes the keyboard, even if the browser sends no mouse events', async () => {
  game = await openGame({ width: 760, height: 360, before: asPhone })
  const { page } = game
  await game.tap('nameLabelBg')
  await page.waitForSelector('input')
  await page.waitForFunction(() => {
    document.querySelector('canvas')?.dispatchEvent(new Event('touchstart', { bubbles: true }))
    return !document.querySelector('input')
  })
})
