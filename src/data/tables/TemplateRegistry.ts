import { AchieveTemplateList } from './AchieveTemplateList'
import { AdvanceTemplateList } from './AdvanceTemplateList'
import { ComposeTemplateList } from './ComposeTemplateList'
import { CostTemplateList } from './CostTemplateList'
import { CuiLianTemplateList } from './CuiLianTemplateList'
import { DropBagTemplateList } from './DropBagTemplateList'
import { FashionClosetTemplateList } from './FashionClosetTemplateList'
import { FashionTemplateList } from './FashionTemplateList'
import { FashionUpTemplateList } from './FashionUpTemplateList'
import { FunPreOpenTemplateList } from './FunPreOpenTemplateList'
import { GiftPackTemplateList } from './GiftPackTemplateList'
import { GongfaTemplateList } from './GongfaTemplateList'
import { HorseNeidanTemplateList } from './HorseNeidanTemplateList'
import { HorseStrengthenTemplateList } from './HorseStrengthenTemplateList'
import { HorseTemplateList } from './HorseTemplateList'
import { HungupTemplateList } from './HungupTemplateList'
import { IconTemplateList } from './IconTemplateList'
import { ItemGroupTemplateList } from './ItemGroupTemplateList'
import { ItemTemplateList } from './ItemTemplateList'
import { JuexueTemplateList } from './JuexueTemplateList'
import { LevelAddTemplateList } from './LevelAddTemplateList'
import { LongWenAttrTemplateList } from './LongWenAttrTemplateList'
import { LongWenCollectTemplateList } from './LongWenCollectTemplateList'
import { LongWenExchangeTemplateList } from './LongWenExchangeTemplateList'
import { LongWenExpTemplateList } from './LongWenExpTemplateList'
import { MarketTypeTemplateList } from './MarketTypeTemplateList'
import { NimbusTemplateList } from './NimbusTemplateList'
import { OpenLevelTemplateList } from './OpenLevelTemplateList'
import { OpenYBPlanTemplateList } from './OpenYBPlanTemplateList'
import { OrderedTemplateList } from './OrderedTemplateList'
import { PartnerBreakTemplateList } from './PartnerBreakTemplateList'
import { PartnerTemplateList } from './PartnerTemplateList'
import { PayTemplateList } from './PayTemplateList'
import { PetTemplateList } from './PetTemplateList'
import { PlayerLevelTemplateList } from './PlayerLevelTemplateList'
import { PropertyTemplateList } from './PropertyTemplateList'
import { RankedPropertyTemplateList } from './RankedPropertyTemplateList'
import { RankRewardTemplateInfo } from './RankRewardTemplateInfo'
import { SheathTemplateList } from './SheathTemplateList'
import { ShengQiTemplateList } from './ShengQiTemplateList'
import { ShopTemplateList } from './ShopTemplateList'
import { SixSlotPropertyTemplateList } from './SixSlotPropertyTemplateList'
import { StoneSlotTemplateList } from './StoneSlotTemplateList'
import { StoneTemplateList } from './StoneTemplateList'
import { StrengthTemplateList } from './StrengthTemplateList'
import { SuitEquipTemplateList } from './SuitEquipTemplateList'
import { SuitLevelTemplateList } from './SuitLevelTemplateList'
import type { TemplateList } from './TemplateList'
import { TitleTemplateList } from './TitleTemplateList'
import { TouxianTemplateList } from './TouxianTemplateList'
import { TriggersTemplateList } from './TriggersTemplateList'
import { TypeLevelPropertyTemplateInfo } from './TypeLevelPropertyTemplateInfo'
import { TypePropertyTemplateInfo } from './TypePropertyTemplateInfo'
import { VipTemplateList } from './VipTemplateList'
import { XiLianOpenLvTemplateList } from './XiLianOpenLvTemplateList'
import { XiLianTemplateList } from './XiLianTemplateList'
import { XiulianTemplateList } from './XiulianTemplateList'

/** Every configuration table, empty until the loader has read the template file. */
export class TemplateRegistry {
  private readonly lists = new Map<number, TemplateList>()

  // One line a table: the member, its list and the types of the file's tables that it reads.
  readonly dropBagTemplateList = this.add(new DropBagTemplateList(), 0)
  readonly itemTemplateList = this.add(new ItemTemplateList(), 6, 7)
  readonly payTemplateList = this.add(new PayTemplateList(), 8, 46)
  readonly shopTemplateList = this.add(new ShopTemplateList(), 17, 24)
  readonly titleTemplateList = this.add(new TitleTemplateList(), 18)
  readonly costTemplateList = this.add(new CostTemplateList(), 19)
  readonly fashionTemplateList = this.add(new FashionTemplateList(), 20)
  readonly advanceTemplateList = this.add(new AdvanceTemplateList(), 22)
  readonly cuiLianTemplateList = this.add(new CuiLianTemplateList(), 26)
  readonly strengthTemplateList = this.add(new StrengthTemplateList(), 29)
  readonly vipTemplateList = this.add(new VipTemplateList(), 33)
  readonly sixSlotPropertyTemplateList = this.add(new SixSlotPropertyTemplateList(), 35)
  readonly stoneTemplateList = this.add(new StoneTemplateList(), 37)
  readonly stoneSlotTemplateList = this.add(new StoneSlotTemplateList(), 38)
  readonly playerLevelTemplateList = this.add(new PlayerLevelTemplateList(), 41)
  readonly typeLevelPropertyTemplateList = this.add(new OrderedTemplateList(TypeLevelPropertyTemplateInfo), 54)
  readonly itemGroupTemplateList = this.add(new ItemGroupTemplateList(), 55)
  readonly rankedPropertyTemplateList = this.add(new RankedPropertyTemplateList(), 57)
  readonly typePropertyTemplateList = this.add(new OrderedTemplateList(TypePropertyTemplateInfo), 63)
  readonly shengQiTemplateList = this.add(new ShengQiTemplateList(), 65)
  readonly rankRewardTemplateList = this.add(new OrderedTemplateList(RankRewardTemplateInfo), 69)
  readonly touxianTemplateList = this.add(new TouxianTemplateList(), 72)
  readonly giftPackTemplateList = this.add(new GiftPackTemplateList(), 79)
  readonly marketTypeTemplateList = this.add(new MarketTypeTemplateList(), 82)
  readonly openLevelTemplateList = this.add(new OpenLevelTemplateList(), 83)
  readonly propertyTemplateList = this.add(new PropertyTemplateList(), 88)
  readonly levelAddTemplateList = this.add(new LevelAddTemplateList(), 89)
  readonly xiLianOpenLvTemplateList = this.add(new XiLianOpenLvTemplateList(), 90)
  readonly xiLianTemplateList = this.add(new XiLianTemplateList(), 91)
  readonly suitEquipTemplateList = this.add(new SuitEquipTemplateList(), 92)
  readonly suitLevelTemplateList = this.add(new SuitLevelTemplateList(), 93)
  readonly juexueTemplateList = this.add(new JuexueTemplateList(), 94)
  readonly xiulianTemplateList = this.add(new XiulianTemplateList(), 95)
  readonly longWenExpTemplateList = this.add(new LongWenExpTemplateList(), 97)
  readonly longWenAttrTemplateList = this.add(new LongWenAttrTemplateList(), 98)
  readonly longWenExchangeTemplateList = this.add(new LongWenExchangeTemplateList(), 99)
  readonly gongfaTemplateList = this.add(new GongfaTemplateList(), 100)
  readonly nimbusTemplateList = this.add(new NimbusTemplateList(), 101)
  readonly horseTemplateList = this.add(new HorseTemplateList(), 102)
  readonly horseNeidanTemplateList = this.add(new HorseNeidanTemplateList(), 103)
  readonly horseStrengthenTemplateList = this.add(new HorseStrengthenTemplateList(), 104)
  readonly partnerTemplateList = this.add(new PartnerTemplateList(), 105)
  readonly fashionUpTemplateList = this.add(new FashionUpTemplateList(), 106)
  readonly partnerBreakTemplateList = this.add(new PartnerBreakTemplateList(), 107)
  readonly iconTemplateList = this.add(new IconTemplateList(), 108)
  readonly sheathTemplateList = this.add(new SheathTemplateList(), 110)
  readonly fashionClosetTemplateList = this.add(new FashionClosetTemplateList(), 111)
  readonly petTemplateList = this.add(new PetTemplateList(), 112)
  readonly hungupTemplateList = this.add(new HungupTemplateList(), 113)
  readonly achieveTemplateList = this.add(new AchieveTemplateList(), 115)
  readonly triggersTemplateList = this.add(new TriggersTemplateList(), 116)
  readonly composeTemplateList = this.add(new ComposeTemplateList(), 118)
  readonly funPreOpenTemplateList = this.add(new FunPreOpenTemplateList(), 119)
  readonly longWenCollectTemplateList = this.add(new LongWenCollectTemplateList(), 121)
  readonly openYBPlanTemplateList = this.add(new OpenYBPlanTemplateList(), 123)

  private add<L extends TemplateList>(list: L, ...types: number[]) {
    for (const type of types) this.lists.set(type, list)
    return list
  }

  getList(type: number) {
    return this.lists.get(type)
  }

  /** For a file that is read anew. */
  reset() {
    for (const list of new Set(this.lists.values())) list.reset()
  }
}
