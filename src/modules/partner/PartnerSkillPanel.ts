import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { sumOf } from '../../core/utils/lists'
import type { ItemInfo } from '../../data/items/ItemInfo'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { COLORTYPE, ItemQuality } from '../../data/types/ColorType'
import { MONEYTYPE } from '../../data/types/MoneyType'
import { isSameSkill, LOCK_ITEM, MAX_LOCKS } from '../../data/upgrade/UpgSysPartnerInfo'
import { onPress } from '../../ui/display/onPress'
import { setNxBtnEnabled } from '../../ui/display/setNxBtnEnabled'
import { SkillGrid } from '../../ui/grids/SkillGrid'
import { HelpView } from '../../ui/inputs/HelpView'
import { LimitPanel } from '../../ui/lists/LimitPanel'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { legibleColor } from '../../ui/text/legibleColor'
import { HundredCells } from '../growth/HundredCells'
import type { PartnerModule } from './PartnerModule'
import type { partnerSkillPanel } from './PartnerSkillPanel.layout'

const numbers = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11] as const
/** The slots after these show a lock until they are filled. */
const OPEN_SLOTS = 3
const LIST_HEIGHT = 402
const COLUMN_GAP = 14
const kinds = ['任意类型', '暴击系', '受击系', '控制系', '通用系', '增益系'] as const
const qualities = ['任意品质', '蓝色品质', '紫色品质', '橙色品质', '红色品质'] as const
/** The quality that belongs to the second entry of the list. */
const FIRST_QUALITY = ItemQuality.green

const NO_BOOK = '请先选择学习的技能'

/** Returns the skill that a book teaches. */
function lessonOf(book: ItemInfo) {
  const [groupId = 0, level = 0, kind = 0] = book.template?.effectParams ?? []
  return { groupId, level, kind }
}

/** The partner learns skills from books. A new skill may replace one that is not locked. */
export class PartnerSkillPanel extends NxBaseTabPanel<PartnerModule, typeof partnerSkillPanel> {
  private readonly info = gameData.upgSysTotalInfo.partnerInfo
  private readonly lockItem = gameData.templates.costTemplateList.getValue(LOCK_ITEM)
  private readonly slots = numbers.map((i) => {
    const grid = this.getChildByName(`cellImg${i}`).addChild(new SkillGrid())
    grid.setLocked(i >= OPEN_SLOTS)
    grid.getIcon().addListener(this, () => this.lookAt(i), { moveLimit: true })
    const lock = this.getChildByName(`lockSkillBtn${i}`)
    onPress(lock, () => this.toggleLock(i))
    lock.extendTouchArea(-15, -15, 30, 30)
    return { grid, lock, flag: this.getChildByName(`newFlag${i}`) }
  })
  private readonly bookGrid = this.getChildByName('lookItemBg').addChild(app.uiFactory.newItemGrid())
  private readonly description = this.getChildByName('skillDescNode').addChild(
    app.uiFactory.newRichLabel(395, '', COLORTYPE.system, 22),
  )
  private readonly cells = this.getChildByName('listView').addChild(
    new HundredCells((book) => this.choose(book), COLUMN_GAP),
  )
  private book: ItemInfo | undefined
  /** Includes books that a filter hides. */
  private ownedBooks = 0
  /** Kept when the book is used up. */
  private lastLesson: ReturnType<typeof lessonOf> | undefined

  constructor(place: TabPlace<PartnerModule>) {
    super(place, 'partnerSkillPanel.ExportJson')
    this.getChildByName('tipsNode').addChild(new HelpView(app.descriptionTable.getDescription('shicong2')))
    this.bookGrid.setShowCount(false)
    const lockGrid = this.getChildByName('scoreIcon').addChild(app.uiFactory.newItemGrid())
    lockGrid.setTempInfoId(this.lockItem)
    this.cells.setHeight(LIST_HEIGHT)
    onPress(this.getChildByName('limitBtn'), () => this.showFilter())
    onPress(this.getChildByName('learnSkillBtn'), () => this.learn(), { ignoresSecondTap: true })
    this.showBooks(this.allBooks)
    this.listen(this.info, gameData.eventTypes.ugpSys_Info_update, this.onUpdate)
    this.listen(gameData.bagInfo, gameData.eventTypes.common_bagItemsChange, this.onBagChange)
    this.atEnd(() => {
      this.info.newSkillGroupIdList = []
    })
  }

  /** Selects the next book of the skill that was selected last. */
  private onUpdate() {
    const books = this.allBooks
    const { lastLesson } = this
    const last = lastLesson && books.findLast((book) => isSameSkill(lessonOf(book), lastLesson))
    this.showBooks(books, last ?? books[0])
  }

  private onBagChange() {
    const books = this.allBooks
    if (books.length === this.ownedBooks) this.showLocks()
    else if (this.lastLesson) this.onUpdate()
    else this.showBooks(books)
  }

  // Books

  /** The best first. */
  private get allBooks() {
    return gameData.bagInfo
      .getItemsByCategory(CATEGORYTYPE.PARTNER_SKILLBOOK)
      .sort((a, b) => b.getQuality() - a.getQuality() || a.id - b.id)
  }
  private showBooks(books: readonly ItemInfo[], chosen?: ItemInfo) {
    this.ownedBooks = this.allBooks.length
    this.cells.setItems(books)
    this.getChildByName('countLabel').setString(`容量：${books.length}/100`)
    this.choose(chosen)
  }
  private choose(book: ItemInfo | undefined) {
    this.book = book
    if (book) this.lastLesson = lessonOf(book)
    this.cells.mark(book ? [book] : [])
    this.bookGrid.setInfo(book)
    this.updateView()
  }

  private showFilter() {
    const onConfirm = (kind: number, quality: number) => {
      const books = this.allBooks.filter(
        (book) =>
          (!kind || lessonOf(book).kind === kind) && (!quality || book.getQuality() === quality + FIRST_QUALITY),
      )
      this.showBooks(books, books[0])
    }
    const panel = new LimitPanel({
      title: '筛选功能',
      left: { title: '筛选类型', texts: kinds },
      right: { title: '筛选品质', texts: qualities },
      onConfirm,
    })
    this.keep(panel).show()
  }

  // Skills

  private updateView() {
    const { info, book } = this
    for (const [i, { groupId, level }] of info.skillList.slice(0, numbers.length).entries()) {
      const slot = this.slots[i]
      slot?.grid.setSkillInfo(info.getSkillTempInfo(groupId, level))
      slot?.grid.setLocked(false)
      slot?.flag.setVisible(info.isNewSkill(groupId, level))
      slot?.lock.setVisible(true)
    }
    const { groupId = 0, level = 0 } = book ? lessonOf(book) : {}
    const skill = info.getSkillTempInfo(groupId, level)
    this.getChildByName('lookSkillLabel').setString(skill?.name ?? NO_BOOK)
    const text = app.descriptionTable.getDescText(`skillDes${groupId}`, skill?.levelDescArgs.split(',') ?? [])
    this.description.setVisible(text !== '')
    if (text) this.description.setString(text)
    const isKnown = info.skillList.some((known) => isSameSkill(known, { groupId, level }))
    const button = this.getChildByName('learnSkillBtn')
    button.setCaption(isKnown ? '已学习' : '学习技能')
    setNxBtnEnabled(button, !isKnown)
    this.showLocks()
  }

  private lookAt(index: number) {
    const skill = this.info.skillList[index]
    const slot = this.slots[index]
    if (!skill || !slot) return
    slot.flag.setVisible(false)
    this.info.newSkillGroupIdList = this.info.newSkillGroupIdList.filter((other) => !isSameSkill(other, skill))
    slot.grid.showTip()
  }

  // Locks

  private toggleLock(index: number) {
    const { info } = this
    const { groupId } = info.skillList[index] ?? {}
    if (groupId === undefined) return
    const isLocked = info.isSkillLock(groupId)
    if (!isLocked && info.lockGroupId.length >= MAX_LOCKS) return say('已经锁定了三个技能')
    info.chooseLocks(isLocked ? info.lockGroupId.filter((id) => id !== groupId) : [...info.lockGroupId, groupId])
    app.upgSysInfoMessageSender.sendPartnerSkillLock([...info.lockGroupId])
    this.showLocks()
  }
  private showLocks() {
    const { info, held, needed } = this
    for (const [i, { groupId }] of info.skillList.entries()) {
      this.slots[i]?.lock.setFrame(`iconNew/ui_small${info.isSkillLock(groupId) ? '' : 'Un'}LockIcon.png`)
    }
    this.getChildByName('skillTipLabel4').setString(`已锁定：${info.lockGroupId.length}/${MAX_LOCKS}`)
    const label = this.getChildByName('needCountLabel')
    label.setString(`${held}/${needed}`)
    label.setColor(legibleColor(held < needed ? COLORTYPE.red : COLORTYPE.green, COLORTYPE.white))
  }
  private get held() {
    return gameData.bagInfo.getItemCountByTempId(this.lockItem)
  }
  /** Returns the lock items for all locked skills. Each learning costs this many. */
  private get needed() {
    const { info } = this
    const locked = info.skillList.filter(({ groupId }) => info.isSkillLock(groupId))
    return sumOf(locked, ({ level }) => info.getNeedLockCount(level))
  }

  // Learning

  private learn() {
    // The book may have been sold.
    if (!this.book?.template) return say(NO_BOOK)
    const { groupId, level } = lessonOf(this.book)
    const known = this.info.skillList.find((skill) => skill.groupId === groupId)
    if (known?.level === level) return say('已掌握相同技能，学习失败')
    if (known && known.level > level) return say('已掌握同名高阶技能，学习失败')
    if (this.info.isSkillLock(groupId)) return say('学习同名高阶技能不允许锁定技能，请先解锁!')
    const buysLocks = this.getChildByName('checkBox').getSelectState()
    if (this.held < this.needed) {
      if (!buysLocks) return say('技能锁数量不足')
      if (!this.canBuyLock) return app.tipManager.showMoneyNotEnough()
    }
    this.info.learning.send(() => app.upgSysInfoMessageSender.sendPartnerLearnSkill(groupId, level, buysLocks))
  }
  private get canBuyLock() {
    const { shopTemplateList } = gameData.templates
    const offer = shopTemplateList.getShopItemByTypeAndTempId(shopTemplateList.shopType_3, this.lockItem)
    return gameData.selfPlayerInfo.moneyInfo.hasEnoughMoney(MONEYTYPE.bybFirst, offer?.price ?? 0)
  }
}
