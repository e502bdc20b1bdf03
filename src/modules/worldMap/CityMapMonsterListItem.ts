import { app, gameData } from '../../core/app'
import type { MapMonsterTemplateInfo } from '../../data/tables/MapMonsterTemplateInfo'
import type { MonsterTemplateInfo } from '../../data/tables/MonsterTemplateInfo'
import { TriggerInfo } from '../../data/triggers/TriggerInfo'
import { TRIGGEREVENTTYPE } from '../../data/types/TriggerEventType'
import { NxNode } from '../../ui/display/NxNode'
import type { NxSprite } from '../../ui/display/NxSprite'
import { inList, onPress } from '../../ui/display/onPress'
import { lv } from '../../ui/text/lv'
import type { cityMapMonsterListItem } from './CityMapMonsterListItem.layout'

/** Monsters on a map, with a button to fly there. */
export class CityMapMonsterListItem extends NxNode<typeof cityMapMonsterListItem> {
  constructor(
    readonly area: MapMonsterTemplateInfo,
    readonly monster: MonsterTemplateInfo,
    /** The mark at their place on the map. */
    readonly mark: NxSprite,
  ) {
    super('cityMapMonsterListItem.ExportJson')
    this.getChildByName('name').setString(monster.name)
    this.getChildByName('levelLabel').setString(lv(`${area.minLevel}-${area.maxLevel}`))
    onPress(this.getChildByName('tingariaIcon'), () => this.flyThere())
  }

  onChosen(act: () => void) {
    onPress(this.getChildByName('board'), act, inList)
  }
  setSelected(isSelected: boolean) {
    this.getChildByName('board').setFrame(isSelected ? 'boardNew/ui_board16.png' : 'boardNew/ui_board14.png')
  }

  private flyThere() {
    const { bagInfo, eventTypes } = gameData
    if (!bagInfo.checkCanUserFlyShose()) return app.eventBus.announce(eventTypes.common_flyShoesTipsPanel)
    const { fly: type, flyToMonster: eventType } = TRIGGEREVENTTYPE
    app.triggerDispatcher.handler(new TriggerInfo({ type, eventType, params: [this.monster.id] }))
  }
}
