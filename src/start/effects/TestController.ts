import { app, gameData } from '../../core/app'
import { ByteArray } from '../../core/ByteArray'
import { loadBytes } from '../../core/loading/loadBytes'
import { errorText, print, printError } from '../../core/log'
import { ALERTTYPE } from '../../data/types/AlertType'
import type { NxNode } from '../../ui/display/NxNode'
import type { NxSprite } from '../../ui/display/NxSprite'
import { ScreenShot } from './ScreenShot'
import { HightLight, HueSprite, LANDSCAPE, LiuGuang, LiuYan, MiaoBian, Ripple, RongYan1, Water } from './samples'

const TEST_FILE = 'res/test/test.data'
const MAX_STRINGS = 100_000

/**
 * Buttons with which developers test effects, a file of strings and screenshots on the login view. Everything is
 * attached to the view and disposed with it.
 */
export class TestController {
  private samples: NxSprite[] = []
  private capture: ScreenShot | undefined

  private readonly actions: Readonly<Record<string, () => void>> = {
    清除: () => this.clear(),
    熔岩: () => this.addRow(4, () => new RongYan1()),
    流光: () => this.addRow(3, (i) => new LiuGuang(i)),
    高亮: () => this.addRow(4, () => new HightLight()),
    描边: () => this.addChild(new MiaoBian()),
    水波: () => this.addChild(new Ripple()),
    波纹: () => this.addChild(new Water()),
    色相: () => {
      const plain = app.uiFactory.newNxSprite()
      plain.loadOutPic(LANDSCAPE)
      this.addChild(plain)
      this.addChild(new HueSprite(100), 980)
    },
    流岩: () => {
      const mirrored = new LiuYan()
      mirrored.setScaleX(-1)
      // Beside the other one, at a distance of its width.
      this.addChild(mirrored, 600)
      this.addChild(new LiuYan())
    },
    测字符: () => this.testString(),
    截屏: () => this.toggleCapture(),
  }

  constructor(private readonly container: NxNode) {
    for (const [i, [caption, run]] of Object.entries(this.actions).entries()) {
      const button = app.uiFactory.newNxSprite()
      const label = app.uiFactory.newNxLabel(18, true)
      button.setFrame('btnNew/ui_btn62.png')
      button.setPosition(40 + 40 * i, 20)
      label.setString(caption)
      label.setPosition(20, 20)
      button.addChild(label)
      button.addListener(this, run)
      container.addChild(button, 999)
    }
  }

  private addRow(count: number, make: (index: number) => NxSprite) {
    for (let i = 0; i < count; i++) this.addChild(make(i), 200 + 256 * i)
  }
  private addChild(sample: NxSprite, x = 280) {
    sample.setPosition(x, 320)
    this.container.addChild(sample)
    this.samples.push(sample)
  }
  private clear() {
    for (const sample of this.samples) sample.dispose()
    this.samples = []
  }

  /** Prints the content of a file of strings, or the error if it cannot be read. */
  private testString() {
    loadBytes(TEST_FILE, this, (bytes = new Uint8Array()) => {
      try {
        print('测试加载成功')
        const buffer = new ByteArray().loadBytes(bytes)
        for (let i = 0; i < MAX_STRINGS; i++) print(buffer.readString())
        print('#read Count', MAX_STRINGS)
        print('模版解析成功')
      } catch (error) {
        print('测试模版表出错')
        printError(error)
        gameData.getAlert().show(ALERTTYPE.notice, `测试模版表出错${errorText(error)}`)
      }
    })
  }

  private toggleCapture() {
    const texture = this.capture ? undefined : app.scene.capture?.()
    this.capture?.dispose()
    this.capture = texture && new ScreenShot(texture)
    if (!this.capture) return
    this.capture.setPosition(this.container.width / 2, this.container.height / 2)
    this.container.addChild(this.capture)
  }
}
