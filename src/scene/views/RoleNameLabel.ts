import { app, gameData } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { COPYTYPE } from '../../data/types/CopyType'
import { ICONPATHTYPE } from '../../data/types/IconPathType'
import type { NxLabel } from '../../ui/display/NxLabel'
import type { NxNode } from '../../ui/display/NxNode'
import type { NxSprite } from '../../ui/display/NxSprite'
import { FigureIconView } from '../../ui/effects/FigureIconView'
import type { ScenePlayerInfo } from '../infos/ScenePlayerInfo'
import { FighterNameLabel } from './FighterNameLabel'
import { nameColor } from './nameColor'

const LINE_HEIGHT = 27
const CLUB_SIZE = 18
const SWORD = { size: 20, x: -13, y: 5 }
const TITLE = { scale: 0.9, height: 70, y: 20 }
const OWNER_Y = 15

/** The name of a player, below his guild, his title and the marks of some battles. */
export class RoleNameLabel extends FighterNameLabel<ScenePlayerInfo> {
  private campIcon: NxSprite | undefined
  private rankIcon: NxSprite | undefined
  private clubLabel: NxLabel | undefined
  private swordIcon: NxSprite | undefined
  private swordCountLabel: NxLabel | undefined
  private bossOwnerIcon: NxSprite | undefined
  /** Added to a layer of its own, which the player can hide. */
  private readonly titleView = this.keep(new FigureIconView())
  private titleHeight = 0

  constructor(info: ScenePlayerInfo) {
    super(info)
    this.titleView.setScale(TITLE.scale)
    app.layerManager.titleLayer.addChild(this.titleView)
    const { eventTypes, bossInfo, warInfo } = gameData
    const { roleInfo } = info
    this.listen(roleInfo, eventTypes.playerInfo_nameUpdate, this.refreshSoon)
    this.listen(roleInfo, eventTypes.playerInfo_clubUpdate, this.refreshSoon)
    this.listen(roleInfo, eventTypes.touxian_levelUpdate, this.refreshSoon)
    this.listen(info, eventTypes.playerInfo_titleUpdate, this.refreshSoon)
    this.listen(info, eventTypes.playerInfo_warStateUpdate, this.refreshSoon)
    this.listen(bossInfo, eventTypes.worldBoss_owner, this.refreshSoon)
    this.listen(warInfo.warJianGeInfo, eventTypes.war_jiange_shengjian_update, this.refreshSoon)
  }

  protected override refresh() {
    super.refresh()
    this.refreshIcons()
    this.refreshClub()
    this.refreshSwords()
    const id = this.info.getObjId()
    this.titleView.setFigureIcon(COPYTYPE.isPlayerLookHidden(id) ? 0 : this.info.playerTitle)
  }
  private refreshIcons() {
    const { info } = this
    const { touXian } = info.roleInfo
    const campPath = COPYTYPE.getCampIconPath(gameData.copyInfo.copyId, info.warState)
    this.campIcon = this.showIcon(this.campIcon, campPath, 0.6)
    // During fights between camps, ranks are not updated.
    if (!campPath) {
      this.rankIcon = this.showIcon(this.rankIcon, touXian > 0 ? ICONPATHTYPE.getTouxian(touXian) : '', 0.75)
    }
    const isOwner = gameData.bossInfo.getIsBossOwner(info.getObjId())
    if (isOwner === !!this.bossOwnerIcon) return
    this.bossOwnerIcon = drop(this.bossOwnerIcon)
    if (!isOwner) return
    this.bossOwnerIcon = this.addChild(app.uiFactory.newNxSprite())
    this.bossOwnerIcon.loadOutPic('boss/headOwner.png')
  }
  private refreshClub() {
    const { clubName } = this.info.roleInfo
    if (!clubName || !COPYTYPE.canShowClubName(gameData.copyInfo.copyId)) {
      this.clubLabel = drop(this.clubLabel)
      return
    }
    this.clubLabel ??= this.addText(CLUB_SIZE)
    this.clubLabel.setColor(nameColor(COLORTYPE.green))
    this.clubLabel.setString(app.languagePack.getText('scene.nameWord1') + clubName)
  }
  private refreshSwords() {
    const isCounting = COPYTYPE.isWarJianGe(gameData.copyInfo.copyId)
    const swords = isCounting ? gameData.warInfo.warJianGeInfo.shengJianDic.get(this.info.getObjId()) : 0
    this.swordIcon = this.showIcon(this.swordIcon, swords ? 'iconNew/ui_swordIcon3.png' : '')
    if (!swords) {
      this.swordCountLabel = drop(this.swordCountLabel)
      return
    }
    this.swordCountLabel ??= this.addText(SWORD.size)
    this.swordCountLabel.setColor(nameColor(COLORTYPE.red))
    this.swordCountLabel.setAnchorPoint(0, 0.5)
    this.swordCountLabel.setString(`X${swords}`)
  }
  /** Creates the icon if there is a picture, and removes it if there is none. */
  private showIcon(known: NxSprite | undefined, frame = '', scale = 1) {
    if (!frame) return drop(known)
    const icon = known ?? this.addChild(app.uiFactory.newNxSprite())
    icon.setFrame(frame)
    icon.setScale(scale)
    return icon
  }

  protected override arrange() {
    let y = this.bloodBar?.visible ? LINE_HEIGHT : 0
    this.arrangeName(y)
    y += LINE_HEIGHT
    this.clubLabel?.setPosition(0, y)
    if (this.clubLabel) y += LINE_HEIGHT
    this.swordCountLabel?.setPosition(0, y + SWORD.y)
    this.swordIcon?.setPosition(SWORD.x, y + SWORD.y)
    if (this.swordIcon) y += LINE_HEIGHT
    this.titleHeight = y + TITLE.y
    this.placeTitle()
    if (this.titleView.children.length) y += TITLE.height
    this.bossOwnerIcon?.setPosition(0, y + OWNER_Y)
  }
  /** Centres the name together with the icons in front of it. */
  private arrangeName(y: number) {
    const row = [this.campIcon, this.rankIcon, this.nameText].filter((part) => part !== undefined)
    const widthOf = (part: NxNode) => part.width * part.scaleX
    let x = -row.reduce((width, part) => width + widthOf(part), 0) / 2
    for (const part of row) {
      part.setPosition(x + widthOf(part) / 2, y)
      x += widthOf(part)
    }
  }

  // Title

  private placeTitle() {
    this.titleView.setPosition(this.x, this.y + this.titleHeight)
  }
  override setPosition(x: number, y: number) {
    super.setPosition(x, y)
    this.placeTitle()
  }
  override setVisible(isVisible: boolean) {
    super.setVisible(isVisible)
    this.titleView.setVisible(isVisible)
  }
  override setOpacity(opacity: number) {
    super.setOpacity(opacity)
    this.titleView.setOpacity(opacity)
  }
}

function drop(part: NxNode | undefined) {
  part?.dispose()
  return undefined
}
