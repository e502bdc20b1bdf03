import { existsSync, mkdtempSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { extname } from 'node:path'
import { chromium, type Page } from 'playwright-core'
import { afterAll, expect, test } from 'vitest'
import { filesIn, hashOf } from '../../content/IncrementalBuild'
import { MS } from '../../src/core/utils/times'
import { buildStaticClient } from '../../tools/staticClient'
import { browserOptions } from './browser'

const site = mkdtempSync(`${tmpdir()}/site-`)
const profile = mkdtempSync(`${tmpdir()}/profile-`)
const types: Readonly<Record<string, string>> = { '.html': 'text/html', '.js': 'text/javascript' }
let released = new Date(Date.now() - 100 * MS.day)
/** Whether browsers may keep everything but the page for a year, even errors. */
let isKept = false

/** Like many web servers, this one sends only dates. Browsers then keep files for a tenth of their age. */
const server = createServer(({ url = '' }, response) => {
  const file = site + url.replace(/\?.*/, '').replace(/\/$/, '/index.html')
  const headers = { 'last-modified': released.toUTCString(), 'content-type': types[extname(file)] ?? 'text/plain' }
  if (isKept && !file.endsWith('.html')) response.setHeader('cache-control', 'max-age=31536000')
  if (existsSync(file)) response.writeHead(200, headers).end(readFileSync(file))
  else response.writeHead(404).end()
})
afterAll(() => {
  server.close()
  for (const folder of [site, profile]) rmSync(folder, { recursive: true })
})

/**
 * Opens the game in a browser that still has everything from the last visit, and resolves to the title of the page.
 * `play` is called before the login view appears.
 */
async function visit(play = async (_page: Page) => {}) {
  const { args, ...options } = await browserOptions()
  // With this option, pages do not see the sizes of their files.
  const usual = args.filter((arg) => arg !== '--disable-web-security')
  const browser = await chromium.launchPersistentContext(profile, { ...options, args: usual })
  const page = await browser.newPage()
  await page.goto(`http://localhost:${(server.address() as AddressInfo).port}`)
  await play(page)
  // The page may be reloaded meanwhile, and is empty for a moment.
  await page.waitForSelector('body:not(:has(#start)) canvas', { timeout: 120_000 })
  const title = await page.title()
  await browser.close()
  return title
}

/** Builds a client whose page has this title. */
function build(title: string) {
  const transform = (code: string, id: string) =>
    id.endsWith('/src/main.ts') ? { code: `document.title = '${title}'\n${code}`, map: null } : undefined
  return buildStaticClient(site, { plugins: [{ name: 'title', transform }], build: { sourcemap: false } })
}

test('an update changes only the page, so that returning players get the new client and open pages keep the old', async () => {
  await build('old')
  await new Promise<void>((done) => server.listen(0, 'localhost', done))
  writeFileSync(`${site}/config.json`, '{}')
  const versions = () => new Map(filesIn(site).map((file) => [file, hashOf([readFileSync(file)])]))
  const old = versions()
  expect(await visit()).toBe('old')

  await build('new')
  released = new Date()
  expect(await visit()).toBe('new')
  const current = versions()
  expect([...old.keys()].filter((file) => current.get(file) !== old.get(file))).toEqual([`${site}/index.html`])
})

test('files that were missing for a moment are found after a retry, even if the browser has kept the errors', async () => {
  isKept = true
  const [script = ''] = /assets\/index-[^"]+/.exec(readFileSync(`${site}/index.html`, 'utf8')) ?? []
  const [layouts = ''] = filesIn(`${site}/res/GameUI`).filter((file) => /\/ui\.\w+\.data$/.test(file))
  for (const file of [`${site}/${script}`, layouts]) {
    rmSync(profile, { recursive: true })
    renameSync(file, `${file}.later`)
    const title = await visit(async (page) => {
      const retry = page.locator('.failed button')
      await retry.waitFor()
      renameSync(`${file}.later`, file)
      await retry.click()
    })
    expect(title).toBe('new')
  }
})

test('code that was incomplete for a moment is whole after a retry, even if the browser has kept it', async () => {
  isKept = true
  const [file = ''] = filesIn(`${site}/assets`).filter((file) => file.includes('/registerGame-'))
  const whole = readFileSync(file)
  for (const size of [0, whole.length / 2]) {
    rmSync(profile, { recursive: true })
    writeFileSync(file, whole.subarray(0, size))
    await visit(async (page) => {
      const errors = async () => (await page.consoleMessages()).filter((message) => message.text().startsWith('code:'))
      await expect.poll(errors, { timeout: 120_000 }).toHaveLength(1)
      writeFileSync(file, whole)
      await Promise.all([page.waitForEvent('load'), page.evaluate('void reloadPage()')])
      const code = `import('${file.slice(site.length)}').then(Object.keys)`
      expect(await page.evaluate(code)).not.toEqual([])
    })
  }
})

test('a client that was empty for a moment starts after a retry, even if the browser has kept it', async () => {
  isKept = true
  const [file = ''] = filesIn(`${site}/assets`).filter((file) => file.includes('/index-'))
  const whole = readFileSync(file)
  rmSync(profile, { recursive: true })
  writeFileSync(file, '')
  const title = await visit(async (page) => {
    writeFileSync(file, whole)
    await page.evaluate('void reloadPage()')
  })
  expect(title).toBe('new')
})

test('scripts from the cache are not loaded again if the browser does not know their sizes', async () => {
  isKept = true
  await visit(async (page) => {
    await page.waitForSelector('#start', { state: 'detached', timeout: 120_000 })
    const renewed: string[] = []
    await page.evaluate(() => {
      Object.defineProperty(PerformanceResourceTiming.prototype, 'decodedBodySize', { value: 0 })
    })
    page.on('request', (request) => {
      if (request.resourceType() === 'fetch' && request.url().endsWith('.js')) renewed.push(request.url())
    })
    await Promise.all([page.waitForEvent('load'), page.evaluate('void reloadPage()')])
    expect(renewed).toEqual([])
  })
})
