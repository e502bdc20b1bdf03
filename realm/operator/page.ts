import { readFileSync } from 'node:fs'
import type { Realm } from '../Realm'

const FONT = '/game/font.woff2'
const FONT_FILE = 'dist/content/res/fonts/game.woff2'

/** Serves the game's font for the operator's pages. */
export function serveFont(realm: Realm) {
  realm.web.handle(({ url }, response) => {
    if (url !== FONT) return false
    const font = readFileSync(FONT_FILE)
    response.writeHead(200, { 'content-type': 'font/woff2', 'cache-control': 'max-age=86400' }).end(font)
    return true
  })
}

/** Builds a page of the operator. The client shows it on top of the game. */
export const page = (title: string, content: string) => `<!doctype html>
<html lang="zh-CN">
  <meta charset="utf-8">
  <title>${title}</title>
  <style>
    @font-face {
      font-family: "Noto Sans SC";
      src: url("${FONT}");
      font-display: swap;
    }
    body, form { display: grid; place-content: center; justify-items: center; gap: 18px }
    body { height: 100vh; margin: 0; font: 20px "Noto Sans SC", sans-serif; color: #64312c; background: #f4ecd8 }
    h1 { margin: 0; font-size: 32px; font-weight: normal }
    p { margin: 0 }
    input, button { box-sizing: border-box; width: 240px; padding: 10px; border-radius: 8px; font: inherit; color: inherit }
    input { border: 2px solid #c9b188; background: #fffaf0 }
    button { border: 2px solid #8a5a2a; background: linear-gradient(#ffe9a8, #e6b04c) }
  </style>
  ${content}
</html>`
