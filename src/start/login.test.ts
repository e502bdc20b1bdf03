import { afterEach, describe, expect, it, vi } from 'vitest'
import { app, gameData } from '../core/app'
import { LoginRequest } from '../net/common/commonMessages'
import { textureCache } from '../platform/engine/TextureCache'
import { PageResult } from '../platform/Shell'
import { FirstMinute, servers } from './testing/FirstMinute'

let minute: FirstMinute
afterEach(() => minute.end())
const start = async (...options: Parameters<typeof FirstMinute.atLogin>) => {
  minute = await FirstMinute.atLogin(...options)
}

describe('with a typed account', () => {
  it('preselects the last server of this device', async () => {
    minute = await FirstMinute.begin()
    app.sdk.saveLoginName('mu')
    app.sdk.saveLastServer(1, 2)
    await minute.see('enterBtn')
    expect(minute.request('get_server')?.url).toMatch(/user_name=mu$/)
    await minute.answer('get_server', { rs: 1, data: { asl: servers({}, {}, {}) } })
    expect(minute.client.texts).toEqual(expect.arrayContaining(['mu', '江湖2服']))
    await minute.enter()
    expect(minute.client.socket).toMatchObject({ ip: '10.0.0.2', port: 99 })
  })

  it.each([
    [' mu  ', 'mu'],
    ['一二三四五六七八九十甲😀', '一二三四五六七八九十甲'],
  ])('reads %j as the account %j', async (typed, account) => {
    await start()
    minute.client.type('nameLabelBg', typed)
    await minute.enter()
    await minute.answer('get_server', { rs: 1, data: {} })
    minute.client.socket.open()
    await minute.pass(0.5)
    expect(minute.client.sent(LoginRequest)).toMatchObject([{ account }])
    await minute.enterGame()
    expect(minute.isInGame).toBe(true)
  })

  it.each([
    ['the server that the account has played on last', undefined, '10.0.0.2'],
    ['the server that the player has chosen', '江湖1服', '10.0.0.1'],
  ])('enters %s', async (_, chosen, ip) => {
    const list = { asl: servers({}, {}, {}) }
    await start(list.asl)
    if (chosen) {
      await minute.tap('serverLabelBg')
      for (const text of ['江 湖', chosen]) {
        minute.client.tapText(text)
        await minute.pass(0.1)
      }
    }
    minute.client.type('nameLabelBg', 'mu')
    await minute.enter()
    const role = { aid: 1, sid: 2, nick_name: '慕白', lv: 9 }
    if (!chosen) await minute.answer('get_server', { rs: 1, data: { ...list, ls: [role] } })
    expect(minute.client.socket.ip).toBe(ip)
  })

  it('ends the music of the map after a logout, even while files are still loading', async () => {
    await start()
    await minute.enter()
    minute.client.socket.open()
    await minute.pass(0.5)
    await minute.enterGame()
    const { audio, files } = minute.client.platform
    app.soundManager.playMusic(1002)
    await minute.pass(0.5)
    expect(audio.music).toBe('res/music/1002.mp3')
    files.read = () => new Promise(() => {})
    app.loadManager.loadImage('slow.png', undefined, {})
    app.eventBus.announce(gameData.eventTypes.login_restart)
    await minute.pass(0.5)
    expect(audio.music).toBeUndefined()
  })

  it('logs in as soon as the tables are loaded', async () => {
    minute = await FirstMinute.begin()
    const { files } = minute.client.platform
    const read = files.read.bind(files)
    let arrive = () => {}
    const late = new Promise<void>((done) => (arrive = done))
    files.read = async (path) => {
      if (path.includes('nxvd')) await late
      return read(path)
    }
    await minute.see('enterBtn')
    await minute.answer('get_server', { rs: 1, data: { asl: servers({}) } })
    await minute.enter()
    minute.client.socket.open()
    await minute.pass(30)
    expect(minute.client.sent(LoginRequest)).toEqual([])
    expect(minute.client.texts).toContain('登录中...')
    arrive()
    await minute.pass(1)
    expect(minute.client.sent(LoginRequest)).toMatchObject([{ serverId: 1, time: 0, sign: '' }])
  })

  it('gives players who type no account one of their own, which they keep', async () => {
    await start()
    await minute.enter()
    const account = app.sdk.getSavedLoginName()
    expect(account).toMatch(/^游客\d{1,8}$/)
    expect(minute.client.texts).toContain(account)
    minute.client.socket.open()
    await minute.pass(0.5)
    await minute.logOut()
    await minute.enter()
    minute.client.socket.open()
    await minute.pass(0.5)
    expect(minute.client.sent(LoginRequest)).toMatchObject([{ account }])
  })

  it.each([
    [{ st: 5, msg: '明日开放' }, '明日开放'],
    [{ st: 5 }, '服务器正在维护，请稍等'],
  ])('does not enter a server under maintenance: %j', async (server, text) => {
    await start(servers(server))
    await minute.enter()
    expect([...minute.client.texts, minute.alert]).toContain(text)
    expect(minute.client.platform.sockets).toEqual([])
  })

  it('enters a server whose maintenance has ended since the list arrived', async () => {
    await start(servers({ st: 5 }))
    await minute.enter()
    await minute.answer('get_server', { rs: 1, data: { asl: servers({ st: 4 }) } })
    await minute.enter()
    expect(minute.client.platform.sockets).toHaveLength(1)
  })

  it('works without its pictures, which appear when the connection is back', async () => {
    minute = await FirstMinute.begin()
    const { files } = minute.client.platform
    const read = files.read.bind(files)
    files.read = (path) => (path.includes('loginView/') ? Promise.reject(new Error('No connection')) : read(path))
    const pictures = ['loginView/ui_loginBg_verticalScrollBg.jpg', 'loginView/loginBtn.png']
    const paths = pictures.map((picture) => app.resourcePaths.getOutpicSource(picture))
    for (const path of paths) textureCache.remove(path)
    await minute.pass(1)
    await minute.answer('get_server', { rs: 1, data: { asl: servers({}) } })
    await minute.pass(8)
    expect(minute.find('enterBtn')).toBeUndefined()
    await minute.pass(2)
    await minute.enter()
    expect(minute.client.platform.sockets).toHaveLength(1)
    files.read = read
    await minute.pass(10.5)
    expect(paths.filter((path) => !textureCache.get(path))).toEqual([])
  })

  it.each(['ui.data', 'outPic/plist/skillPack.png'])('offers a restart if %s is damaged', async (file) => {
    minute = await FirstMinute.begin()
    const fail = vi.spyOn(app.scene, 'failUpdate')
    minute.client.platform.files.put(`res/GameUI/${file}`, 'damaged')
    await minute.pass(0.2)
    expect(fail).toHaveBeenCalledWith('资源加载失败，请检查网络后重试')
  })

  it('restarts if the tables can only be read by a newer client', async () => {
    minute = await FirstMinute.begin()
    minute.client.platform.files.put(app.resourcePaths.getTemplatePath(), new Uint8Array(9).fill(255))
    await minute.tap('btn1')
    expect(minute.client.platform.shell.restarts).toBe(1)
  })

  it('restarts if the code behind the login view cannot be loaded', async () => {
    minute = await FirstMinute.begin()
    vi.spyOn(app, 'loadGame').mockRejectedValue(new Error('The server cannot be reached'))
    await minute.tap('btn1')
    expect(minute.client.platform.shell.restarts).toBe(1)
  })

  it('offers the restart again after a logout', async () => {
    minute = await FirstMinute.begin()
    let fail = () => {}
    vi.spyOn(app, 'loadGame').mockImplementation(() => new Promise((_, no) => (fail = () => no(new Error('Lost')))))
    await minute.see('enterBtn')
    await minute.answer('get_server', { rs: 1, data: { asl: servers({}) } })
    await minute.enter()
    minute.client.socket.open()
    fail()
    await minute.pass(0.5)
    await minute.logOut()
    expect(minute.alert).toBeUndefined()
    await minute.enter()
    fail()
    await minute.tap('btn1')
    expect(minute.client.platform.shell.restarts).toBe(1)
  })

  it('offers a restart if a sheet of the windows cannot be downloaded', async () => {
    minute = await FirstMinute.begin({ settings: { isDownload: true } })
    const fail = vi.spyOn(app.scene, 'failUpdate')
    const { files, downloads } = minute.client.platform
    const exists = files.exists.bind(files)
    files.exists = (path) => !path.includes('luaGameUI0') && exists(path)
    for (let tries = 0; tries < 4; tries++) {
      await minute.pass(0.3)
      downloads.at(-1)?.break()
    }
    await minute.pass(0.1)
    expect(fail).toHaveBeenCalledWith('资源加载失败，请检查网络后重试')
  })

  it('does not report a lost server list once the player is in the game', async () => {
    minute = await FirstMinute.inGame()
    await minute.logOut()
    await minute.enter()
    minute.client.socket.open()
    await minute.enterGame()
    await minute.pass(10.2)
    expect(minute.alert).toBeUndefined()
  })

  it.each(['', '{"rs":0}', '{"rs":1,"data":{}}'])(
    'requests the servers again after the empty answer %j',
    async (nothing) => {
      minute = await FirstMinute.begin()
      await minute.see('enterBtn')
      await minute.answer('get_server', nothing)
      await minute.enter()
      expect(minute.client.texts).toContain('请选择服务器')
      await minute.answer('get_server', nothing)
      await minute.tap('serverLabelBg')
      await minute.answer('get_server', nothing)
      expect(minute.client.texts).toContain('暂无可用的服务器，请稍后再试')
      expect(minute.client.texts).not.toContain('推荐服务器')
      await minute.tap('serverLabelBg')
      await minute.answer('get_server', { rs: 1, data: { asl: servers({}) } })
      expect(minute.client.texts).toEqual(expect.arrayContaining(['推荐服务器', '江湖1服']))
    },
  )

  it('keeps waiting for the newest list if an older one is lost', async () => {
    minute = await FirstMinute.begin()
    await minute.see('enterBtn')
    const old = minute.request('get_server')
    await minute.tap('serverLabelBg')
    old?.fail()
    await minute.pass(0.1)
    expect([minute.alert, minute.client.texts.includes('登录中...')]).toEqual([undefined, true])
  })

  it('requests the list again if the address of a server is missing', async () => {
    await start(servers({ ip: '' }))
    await minute.enter()
    await minute.answer('/address/1', {})
    await minute.tap('btn1')
    await minute.answer('get_server', { rs: 1, data: { asl: servers({}) } })
    expect(minute.client.socket).toMatchObject({ ip: '10.0.0.1', port: 99 })
  })

  it('requests the queue each time', async () => {
    await start(servers({ ip: '' }))
    for (const position of [500, 9000]) {
      await minute.enter()
      await minute.answer('/address/1', { ip: '10.0.0.9', port: 99, position, wait: 0, low: 10 })
      expect(gameData.queuePosition).toBe(position)
      await minute.tap('closeBtn')
    }
  })

  it('accepts answers that arrived while the page was frozen', async () => {
    minute = await FirstMinute.begin()
    await minute.see('enterBtn')
    minute.client.platform.clock.advance(15_000)
    minute.client.tick()
    await minute.answer('get_server', { rs: 1, data: { asl: servers({}) } })
    await minute.pass(1.2)
    expect(minute.alert).toBeUndefined()
  })

  it('does not blame the network if the host has named a wrong server', async () => {
    minute = await FirstMinute.begin()
    await minute.see('enterBtn')
    minute.request('get_server')?.answer('<h1>Not Found</h1>', 404)
    await minute.pass(0.1)
    expect(minute.alert).toBe('服务器列表加载失败，游戏的设置有误，请联系客服')
  })

  it.each([
    ['get_server', '服务器列表加载失败，请检查网络后重试'],
    ['address', '无法连接江湖1服，是否重试？'],
  ])('offers a retry if the operator does not answer at %s', async (part, text) => {
    minute = await FirstMinute.begin()
    await minute.see('enterBtn')
    if (part === 'address') {
      await minute.answer('get_server', { rs: 1, data: { asl: servers({ ip: '' }) } })
      await minute.enter()
    }
    await minute.pass(10.2)
    expect(minute.alert).toBe(text)
    const before = minute.client.platform.requests.length
    await minute.tap('btn1')
    expect(minute.request('get_server')).toBe(minute.client.platform.requests[before])
    expect(minute.alert).toBeUndefined()
  })
})

describe('servers', () => {
  it('can be chosen from lists', async () => {
    await start(servers({ st: 1 }, { st: 2 }, { st: 6 }))
    await minute.tap('serverLabelBg')
    expect(minute.client.texts).toEqual(expect.arrayContaining(['已有角色', '推荐服务器', '江 湖']))
    expect(minute.client.texts).not.toContain('江湖2服')
    for (const [tab, expected] of [
      ['推荐服务器', ['江湖1服', '江湖2服']],
      ['江 湖', ['江湖3服', '江湖2服', '江湖1服']],
    ] as const) {
      minute.client.tapText(tab)
      await minute.pass(0.1)
      const { texts } = minute.client
      expect(texts.slice(texts.indexOf(tab)).filter((text) => /^江湖\d/.test(text))).toEqual(expected)
    }
    minute.client.tapText('江湖2服')
    await minute.pass(0.1)
    expect(minute.find('serverItemScrollView__1')).toBeUndefined()
    await minute.enter()
    expect(minute.client.socket.ip).toBe('10.0.0.2')
  })

  it('are requested again for another typed account, which may have roles elsewhere', async () => {
    await start()
    minute.client.type('nameLabelBg', 'mu')
    await minute.tap('serverLabelBg')
    expect(minute.request('get_server')?.url).toMatch(/user_name=mu$/)
    const role = { aid: 1, sid: 1, nick_name: '慕白', lv: 9 }
    await minute.answer('get_server', { rs: 1, data: { asl: servers({}), ls: [role] } })
    expect(minute.client.texts).toContain('慕白')
    await minute.tap('lastBg')
    expect(minute.find('serverItemScrollView__1')).toBeUndefined()
  })

  it('are listed with a role that was just created', async () => {
    minute = await FirstMinute.inGame()
    await minute.logOut()
    await minute.see('enterBtn')
    await minute.tap('serverLabelBg')
    const role = { aid: 1, sid: 1, nick_name: '慕白', lv: 1 }
    await minute.answer('get_server', { rs: 1, data: { asl: servers({}), ls: [role] } })
    expect(minute.client.texts).toContain('慕白')
  })

  it('stay selected when an older list arrives late', async () => {
    minute = await FirstMinute.begin()
    await minute.see('enterBtn')
    const early = minute.request('get_server')
    const list = { rs: 1, data: { asl: servers({}, {}) } }
    await minute.tap('serverLabelBg')
    await minute.answer('get_server', list)
    for (const text of ['江 湖', '江湖1服']) {
      minute.client.tapText(text)
      await minute.pass(0.1)
    }
    early?.answer(JSON.stringify(list))
    await minute.pass(0.1)
    expect(minute.client.texts).toContain('江湖1服')
  })

  it('connect the player when the time in the queue is over', async () => {
    await start(servers({ ip: '' }))
    await minute.enter()
    await minute.answer('/address/1', { ip: '10.0.0.9', port: 99, position: 120, wait: 30, low: 10 })
    const waiting = gameData.queuePosition / gameData.queueRate
    await minute.pass(waiting * 0.7)
    expect(minute.client.platform.sockets).toEqual([])
    expect(minute.find('OKBtn__1')).toBeDefined()
    await minute.pass(waiting * 0.6)
    expect(minute.client.platform.sockets).toHaveLength(1)
    expect(minute.find('OKBtn__1')).toBeUndefined()
  })

  it('allow skipping the queue only every five seconds, and leaving it at any time', async () => {
    await start(servers({ ip: '' }))
    await minute.enter()
    await minute.answer('/address/1', { ip: '10.0.0.9', port: 99, position: 3000, wait: 0, low: 0 })
    const seconds = () => Number(minute.client.texts[minute.client.texts.indexOf('预计排队时间') + 1])
    const jump = async () => {
      const before = seconds()
      await minute.tap('OKBtn__1')
      await minute.pass(1.1)
      return before - seconds()
    }
    expect(await jump()).toBeGreaterThanOrEqual(30)
    expect(await jump()).toBeLessThan(4)
    await minute.pass(3)
    expect(await jump()).toBeGreaterThanOrEqual(30)
    await minute.tap('closeBtn')
    await minute.pass(60)
    expect(minute.client.platform.sockets).toEqual([])
  })
})

describe('with an operator', () => {
  const settings = { hasOperatorLogin: true }
  const data = { time: 5, sign: 'ab', un: 'op_mu', aid: 3, im: 1, md: 0, token: 't' }
  const begin = async () => {
    minute = await FirstMinute.begin({ settings })
    minute.client.platform.shell.loginAnswer = [PageResult.done, 'user_name=%E6%85%95&x=a%26b']
    await minute.see('enterBtn')
    await minute.pass(1)
  }

  it("logs in automatically with the operator's answer", async () => {
    await begin()
    expect(minute.request('login')?.url).toBe('/game/login_web.php?user_name=%E6%85%95&x=a%26b')
    await minute.answer('login_', { rs: '1', data: { ...data, asl: servers({}) } })
    expect(minute.client.texts).toContain('江湖1服')
    await minute.enter()
    minute.client.socket.open()
    await minute.pass(0.5)
    expect(minute.client.sent(LoginRequest)).toMatchObject([
      { account: 'op_mu', time: 5, sign: 'ab', agentId: 3, isImei: 1 },
    ])
  })

  it.each([
    [{ rs: 0, msg: '密码错误' }, '登录失败：密码错误'],
    [{ rs: 0 }, '登录失败：未知空返回'],
    ['', '登录失败：未知空返回'],
    ['<html>', '登录失败：无法连接服务器，请检查网络'],
  ])('offers a retry after %j', async (answer, text) => {
    await begin()
    await minute.answer('login_', answer)
    expect(minute.alert).toBe(text)
    await minute.tap('btn1')
    await minute.answer('login_', { rs: 1, data })
    expect(gameData.loginInfo.accountLoggedIn).toBe(true)
  })

  it('logs in again if the player gives up on an unreachable server', async () => {
    await begin()
    await minute.answer('login_', { rs: 1, data: { ...data, asl: servers({}) } })
    await minute.enter()
    for (let tries = 0; tries < 3; tries++) {
      await minute.lose()
      await minute.tap('btn1')
      await minute.pass(0.5)
    }
    await minute.lose()
    const before = minute.client.platform.requests.length
    await minute.tap('btn2')
    await minute.pass(1)
    expect(minute.request('login_')).toBe(minute.client.platform.requests[before])
  })

  it('requests the servers with the complete account, even if it is long', async () => {
    await begin()
    await minute.answer('login_', { rs: 1, data: { ...data, un: 'operator_aqing', asl: servers({}) } })
    await minute.tap('serverLabelBg')
    expect(minute.request('get_server')?.url).toMatch(/user_name=operator_aqing$/)
  })

  it('checks every minute whether a closed server has opened', async () => {
    await begin()
    await minute.answer('login_', { rs: 1, data: { ...data, un: 'op_m&u', asl: servers({ st: 5 }) } })
    await minute.pass(61)
    expect(minute.request('check_server')?.url).toMatch(/user_name=op_m%26u&server_id=1&area_id=1&agent_id=3$/)
    await minute.answer('check_server', { sid: 1, st: 4 })
    const asked = minute.client.platform.requests.length
    await minute.pass(61)
    expect(minute.client.platform.requests).toHaveLength(asked)
    await minute.enter()
    expect(minute.client.platform.sockets).toHaveLength(1)
  })
})
