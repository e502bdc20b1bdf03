import { app, gameData } from '../core/app'
import { loadBytes } from '../core/loading/loadBytes'
import { errorText, print, reportOnce } from '../core/log'
import { ALERTTYPE } from '../data/types/AlertType'
import { engineLoader } from '../platform/engine/EngineLoader'
import type { AlertPanel } from '../ui/dialogs/AlertPanel'
import { loadRequired } from './loadRequired'

const LOST = '游戏数据加载失败，请检查网络后重试'
type Part = 'code' | 'templates' | 'descriptions' | 'pictures' | 'frames'
type Loaded = () => void

/** The pictures of all windows. Those that new players see first have a sheet of their own, which is loaded before. */
const WINDOW_SHEET = 'luaGameUI1.png'
const MAIN_SHEET = 'mainScreen.png'

/**
 * Loads what the game needs before a role enters: the code behind the login view, configuration tables, texts, and the
 * pictures of the main screen.
 */
export class GameFiles {
  private readonly states: Record<Part, 'missing' | 'loading' | 'loaded'> = {
    code: 'missing',
    templates: 'missing',
    descriptions: 'missing',
    pictures: 'missing',
    frames: 'missing',
  }
  /** Asks the player to retry. A logout closes it without an answer. */
  private question: AlertPanel | undefined

  /** `onLoaded` is called after each part. */
  constructor(private readonly onLoaded: () => void) {}

  get areLoaded() {
    return Object.values(this.states).every((state) => state === 'loaded')
  }

  /** Whether all parts are loading or loaded, so that none waits for the player to retry. */
  get areLoading() {
    return !Object.values(this.states).includes('missing')
  }

  loadAll() {
    this.loadCode()
    this.loadTemplates()
    this.loadDescriptions()
    this.loadPictures()
    this.loadFrames()
    app.preloadManager.whenIdle(() => void app.scene.growFont('game'))
  }

  private loadCode() {
    this.begin('code', (loaded) => {
      // Browsers do not load code again that has failed once, so the whole page has to start again.
      const restart = () => app.restartChecker.restart()
      app.loadGame().then(loaded, (error) => {
        reportOnce('code', error)
        this.fail('code', LOST, restart)
      })
    })
  }

  loadTemplates() {
    this.loadTable('templates', app.resourcePaths.getTemplatePath(), (bytes, loaded) => {
      print('模板表加载成功')
      // Only a newer client can read these tables.
      const restart = () => app.restartChecker.restart()
      const failed = (error: unknown) => this.fail('templates', `解析模版表出错${errorText(error)}`, restart)
      app.templateLoader.start(bytes, loaded, failed)
    })
  }

  loadDescriptions() {
    this.loadTable('descriptions', app.resourcePaths.getDescriptionPath(), (bytes, loaded) => {
      print('描述表加载成功')
      try {
        app.descriptionTable.init(bytes)
      } catch (error) {
        // The game can be played without its help texts.
        gameData.getAlert().show(ALERTTYPE.notice, `解析描述表出错：${errorText(error)}`)
      }
      loaded()
    })
  }

  private loadPictures() {
    const path = app.resourcePaths.getOutpicSource(MAIN_SHEET)
    this.beginFile('pictures', path, (loaded) => {
      // Keep these pictures forever, because any window can show any of them.
      const arrived = ({ error }: { error: string | undefined }) => {
        if (error) this.fail('pictures', LOST)
        else loaded()
      }
      app.loadManager.loadPlist(path, arrived, this)
    })
  }

  /** Loads the places of the windows' pictures, and later the pictures themselves, which then appear in open windows. */
  private loadFrames() {
    const path = app.resourcePaths.getOutpicSource(WINDOW_SHEET)
    this.beginFile('frames', path, (loaded) => {
      const load = () => app.loadManager.loadPlist(path, undefined, this)
      const arrived = () => {
        loaded()
        // Players who have logged in already need the network for the map, so the pictures follow when they see it.
        app.preloadManager.whenIdle(() => {
          if (!app.messageManager.isConnected) load()
        })
        app.eventBus.addEventListener(gameData.eventTypes.common_mapArrived, load, this)
      }
      engineLoader.announceSheet(path, path.replace('.png', '.plist')).then(arrived, (error) => {
        reportOnce(path, error)
        this.fail('frames', LOST)
      })
    })
  }

  private loadTable(part: Part, path: string, read: (bytes: Uint8Array, loaded: Loaded) => void) {
    this.beginFile(part, path, (loaded) => {
      loadBytes(path, this, (bytes) => {
        if (bytes) read(bytes, loaded)
        else this.fail(part, LOST)
      })
    })
  }

  private beginFile(part: Part, path: string, load: (loaded: Loaded) => void) {
    this.begin(part, (loaded) =>
      loadRequired(
        path,
        () => load(loaded),
        () => this.fail(part, LOST),
      ),
    )
  }
  private begin(part: Part, load: (loaded: Loaded) => void) {
    if (this.states[part] !== 'missing') return
    this.states[part] = 'loading'
    load(() => {
      this.states[part] = 'loaded'
      this.onLoaded()
    })
  }

  /** Asks the player to retry, or only reports the error. A single question covers all parts. */
  private fail(part: Part, text: string, retry = () => this.loadAll()) {
    this.states[part] = 'missing'
    app.statusOverlays.endLoginWaiting('loginServer')
    if (this.question && !this.question.released) return
    this.question = gameData.getAlert()
    const okHandler = () => {
      this.question = undefined
      retry()
    }
    this.question.show(ALERTTYPE.notice, text, { okHandler, changeSceneClose: false })
  }
}
