import { AchieveTemplateList } from './AchieveTemplateList'
import { ActionTemplateList } from './ActionTemplateList'
import { ActivityRankAwardTemplateList } from './ActivityRankAwardTemplateList'
import { ActivityRewardTemplateList } from './ActivityRewardTemplateList'
import { ActivityTimeTemplateList } from './ActivityTimeTemplateList'
import { AdvanceTemplateList } from './AdvanceTemplateList'
import { AnswerTemplateList } from './AnswerTemplateList'
import { BossTemplateList } from './BossTemplateList'
import { BuffEffectTemplateList } from './BuffEffectTemplateList'
import { BuffTemplateList } from './BuffTemplateList'
import { ClubLevelTemplateList } from './ClubLevelTemplateList'
import { ClubQuestionTemplateList } from './ClubQuestionTemplateList'
import { CollectTemplateList } from './CollectTemplateList'
import { ComposeTemplateList } from './ComposeTemplateList'
import { CopyTemplateList } from './CopyTemplateList'
import { CostTemplateList } from './CostTemplateList'
import { CuiLianTemplateList } from './CuiLianTemplateList'
import { DailyTemplateList } from './DailyTemplateList'
import { DropBagTemplateList } from './DropBagTemplateList'
import { FashionClosetTemplateList } from './FashionClosetTemplateList'
import { FashionTemplateList } from './FashionTemplateList'
import { FashionUpTemplateList } from './FashionUpTemplateList'
import { FigureTemplateList } from './FigureTemplateList'
import { FileTemplateList } from './FileTemplateList'
import { FunPreOpenTemplateList } from './FunPreOpenTemplateList'
import { GateTemplateList } from './GateTemplateList'
import { GiftPackTemplateList } from './GiftPackTemplateList'
import { GongfaTemplateList } from './GongfaTemplateList'
import { GuideEffectGroupTemplateList } from './GuideEffectGroupTemplateList'
import { HorseNeidanTemplateList } from './HorseNeidanTemplateList'
import { HorseStrengthenTemplateList } from './HorseStrengthenTemplateList'
import { HorseTemplateList } from './HorseTemplateList'
import { HungupTemplateList } from './HungupTemplateList'
import { IconTemplateList } from './IconTemplateList'
import { ItemGroupTemplateList } from './ItemGroupTemplateList'
import { ItemTemplateList } from './ItemTemplateList'
import { JuexueTemplateList } from './JuexueTemplateList'
import { JumpPointTemplateList } from './JumpPointTemplateList'
import { KuoZhanTemplateList } from './KuoZhanTemplateList'
import { LevelAddTemplateList } from './LevelAddTemplateList'
import { LevelItemsTemplateInfo } from './LevelItemsTemplateInfo'
import { LevelPropertyTemplateInfo } from './LevelPropertyTemplateInfo'
import { LongWenAttrTemplateList } from './LongWenAttrTemplateList'
import { LongWenCollectTemplateList } from './LongWenCollectTemplateList'
import { LongWenExchangeTemplateList } from './LongWenExchangeTemplateList'
import { LongWenExpTemplateList } from './LongWenExpTemplateList'
import { MapEffectTemplateList } from './MapEffectTemplateList'
import { MapMonsterTemplateList } from './MapMonsterTemplateList'
import { MapTemplateList } from './MapTemplateList'
import { MarketTypeTemplateList } from './MarketTypeTemplateList'
import { MiJingTemplateList } from './MiJingTemplateList'
import { MonsterTemplateList } from './MonsterTemplateList'
import { NewlyGuideEffTemplateList } from './NewlyGuideEffTemplateList'
import { NimbusTemplateList } from './NimbusTemplateList'
import { NpcTemplateList } from './NpcTemplateList'
import { OpenActivityTemplateList } from './OpenActivityTemplateList'
import { OpenCloudBuyTemplateList } from './OpenCloudBuyTemplateList'
import { OpenDayTargetTemplateList } from './OpenDayTargetTemplateList'
import { OpenLevelTemplateList } from './OpenLevelTemplateList'
import { OpenYBPlanTemplateList } from './OpenYBPlanTemplateList'
import { OrderedTemplateList } from './OrderedTemplateList'
import { PartnerBreakTemplateList } from './PartnerBreakTemplateList'
import { PartnerTemplateList } from './PartnerTemplateList'
import { PayTemplateList } from './PayTemplateList'
import { PetTemplateList } from './PetTemplateList'
import { PlayerLevelTemplateList } from './PlayerLevelTemplateList'
import { PlayerNoticeTemplateList } from './PlayerNoticeTemplateList'
import { PropertyTemplateList } from './PropertyTemplateList'
import { QuestionTemplateInfo } from './QuestionTemplateInfo'
import { RankedPropertyTemplateList } from './RankedPropertyTemplateList'
import { RankRewardTemplateInfo } from './RankRewardTemplateInfo'
import { ResCoverTemplateList } from './ResCoverTemplateList'
import { SevenDayTemplateList } from './SevenDayTemplateList'
import { SheathTemplateList } from './SheathTemplateList'
import { ShengQiTemplateList } from './ShengQiTemplateList'
import { ShopTemplateList } from './ShopTemplateList'
import { SixSlotPropertyTemplateList } from './SixSlotPropertyTemplateList'
import { SkillTemplateList } from './SkillTemplateList'
import { StoneSlotTemplateList } from './StoneSlotTemplateList'
import { StoneTemplateList } from './StoneTemplateList'
import { StrengthTemplateList } from './StrengthTemplateList'
import { SuitEquipTemplateList } from './SuitEquipTemplateList'
import { SuitLevelTemplateList } from './SuitLevelTemplateList'
import { TaskTemplateList } from './TaskTemplateList'
import type { TemplateList } from './TemplateList'
import { TimedActivityTemplateList } from './TimedActivityTemplateList'
import { TitleTemplateList } from './TitleTemplateList'
import { TouxianTemplateList } from './TouxianTemplateList'
import { TriggersTemplateList } from './TriggersTemplateList'
import { TypeLevelPropertyTemplateInfo } from './TypeLevelPropertyTemplateInfo'
import { TypePropertyTemplateInfo } from './TypePropertyTemplateInfo'
import { VipTemplateList } from './VipTemplateList'
import { WeeklyEventTemplateList } from './WeeklyEventTemplateList'
import { XiLianOpenLvTemplateList } from './XiLianOpenLvTemplateList'
import { XiLianTemplateList } from './XiLianTemplateList'
import { XiulianTemplateList } from './XiulianTemplateList'

// Types of tables in the template file that are no template lists
export const WORD_FILTER = 1
export const RANDOM_NAMES = 5

/** All configuration tables. They are empty until the loader has read the template file. */
export class TemplateRegistry {
  private readonly lists = new Map<number, TemplateList>()

  // One line for each table: the member, its list, and the types of the file's tables that belong to it.
  readonly dropBagTemplateList = this.add(new DropBagTemplateList(), 0)
  readonly npcTemplateList = this.add(new NpcTemplateList(), 2)
  readonly monsterTemplateList = this.add(new MonsterTemplateList(), 3)
  readonly itemTemplateList = this.add(new ItemTemplateList(), 6, 7)
  readonly payTemplateList = this.add(new PayTemplateList(), 8, 46)
  readonly mapTemplateList = this.add(new MapTemplateList(), 9)
  readonly gateTemplateList = this.add(new GateTemplateList(), 10)
  readonly buffEffectTemplateList = this.add(new BuffEffectTemplateList(), 11)
  readonly buffTemplateList = this.add(new BuffTemplateList(), 12)
  readonly collectTemplateList = this.add(new CollectTemplateList(), 13)
  readonly skillTemplateList = this.add(new SkillTemplateList(), 14)
  readonly copyTemplateList = this.add(new CopyTemplateList(), 15)
  readonly mapEffectTemplateList = this.add(new MapEffectTemplateList(), 16)
  readonly shopTemplateList = this.add(new ShopTemplateList(), 17, 24)
  readonly titleTemplateList = this.add(new TitleTemplateList(), 18)
  readonly costTemplateList = this.add(new CostTemplateList(), 19)
  readonly fashionTemplateList = this.add(new FashionTemplateList(), 20)
  readonly advanceTemplateList = this.add(new AdvanceTemplateList(), 22)
  readonly cuiLianTemplateList = this.add(new CuiLianTemplateList(), 26)
  readonly strengthTemplateList = this.add(new StrengthTemplateList(), 29)
  readonly dailyTemplateList = this.add(new DailyTemplateList(), 31)
  readonly activityTimeTemplateList = this.add(new ActivityTimeTemplateList(), 32)
  readonly vipTemplateList = this.add(new VipTemplateList(), 33)
  readonly bossTemplateList = this.add(new BossTemplateList(), 34)
  readonly sixSlotPropertyTemplateList = this.add(new SixSlotPropertyTemplateList(), 35)
  readonly stoneTemplateList = this.add(new StoneTemplateList(), 37)
  readonly stoneSlotTemplateList = this.add(new StoneSlotTemplateList(), 38)
  readonly activityRewardTemplateList = this.add(new ActivityRewardTemplateList(), 39)
  readonly activityRankAwardTemplateList = this.add(new ActivityRankAwardTemplateList(), 40)
  readonly playerLevelTemplateList = this.add(new PlayerLevelTemplateList(), 41)
  readonly sevenDayTemplateList = this.add(new SevenDayTemplateList(), 42)
  readonly resCoverTemplateList = this.add(new ResCoverTemplateList(), 43)
  readonly openActivityTemplateList = this.add(new OpenActivityTemplateList(), 47)
  readonly figureTemplateList = this.add(new FigureTemplateList(), 50)
  readonly newlyGuideEffTemplateList = this.add(new NewlyGuideEffTemplateList(), 52)
  readonly guideEffectGroupTemplateList = this.add(new GuideEffectGroupTemplateList(), 53)
  readonly typeLevelPropertyTemplateList = this.add(new OrderedTemplateList(TypeLevelPropertyTemplateInfo), 54)
  readonly itemGroupTemplateList = this.add(new ItemGroupTemplateList(), 55)
  readonly levelItemsTemplateList = this.add(new OrderedTemplateList(LevelItemsTemplateInfo), 56)
  readonly rankedPropertyTemplateList = this.add(new RankedPropertyTemplateList(), 57)
  readonly weeklyEventTemplateList = this.add(new WeeklyEventTemplateList(), 59)
  readonly actionTemplateList = this.add(new ActionTemplateList(), 60)
  readonly jumpPointTemplateList = this.add(new JumpPointTemplateList(), 61)
  readonly typePropertyTemplateList = this.add(new OrderedTemplateList(TypePropertyTemplateInfo), 63)
  readonly clubLevelTemplateList = this.add(new ClubLevelTemplateList(), 64)
  readonly shengQiTemplateList = this.add(new ShengQiTemplateList(), 65)
  readonly questionTemplateList = this.add(new OrderedTemplateList(QuestionTemplateInfo), 67)
  readonly levelPropertyTemplateList = this.add(new OrderedTemplateList(LevelPropertyTemplateInfo), 68)
  readonly rankRewardTemplateList = this.add(new OrderedTemplateList(RankRewardTemplateInfo), 69)
  readonly touxianTemplateList = this.add(new TouxianTemplateList(), 72)
  readonly openDayTargetTemplateList = this.add(new OpenDayTargetTemplateList(), 78)
  readonly giftPackTemplateList = this.add(new GiftPackTemplateList(), 79)
  readonly timedActivityTemplateList = this.add(new TimedActivityTemplateList(), 80)
  readonly miJingTemplateList = this.add(new MiJingTemplateList(), 81)
  readonly marketTypeTemplateList = this.add(new MarketTypeTemplateList(), 82)
  readonly openLevelTemplateList = this.add(new OpenLevelTemplateList(), 83)
  readonly kuoZhanTemplateList = this.add(new KuoZhanTemplateList(), 84)
  readonly propertyTemplateList = this.add(new PropertyTemplateList(), 88)
  readonly levelAddTemplateList = this.add(new LevelAddTemplateList(), 89)
  readonly xiLianOpenLvTemplateList = this.add(new XiLianOpenLvTemplateList(), 90)
  readonly xiLianTemplateList = this.add(new XiLianTemplateList(), 91)
  readonly suitEquipTemplateList = this.add(new SuitEquipTemplateList(), 92)
  readonly suitLevelTemplateList = this.add(new SuitLevelTemplateList(), 93)
  readonly juexueTemplateList = this.add(new JuexueTemplateList(), 94)
  readonly xiulianTemplateList = this.add(new XiulianTemplateList(), 95)
  readonly taskTemplateList = this.add(new TaskTemplateList(), 96)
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
  readonly answerTemplateList = this.add(new AnswerTemplateList(), 109)
  readonly sheathTemplateList = this.add(new SheathTemplateList(), 110)
  readonly fashionClosetTemplateList = this.add(new FashionClosetTemplateList(), 111)
  readonly petTemplateList = this.add(new PetTemplateList(), 112)
  readonly hungupTemplateList = this.add(new HungupTemplateList(), 113)
  readonly mapMonsterTemplateList = this.add(new MapMonsterTemplateList(), 114)
  readonly achieveTemplateList = this.add(new AchieveTemplateList(), 115)
  readonly triggersTemplateList = this.add(new TriggersTemplateList(), 116)
  readonly openCloudBuyTemplateList = this.add(new OpenCloudBuyTemplateList(), 117)
  readonly composeTemplateList = this.add(new ComposeTemplateList(), 118)
  readonly funPreOpenTemplateList = this.add(new FunPreOpenTemplateList(), 119)
  readonly clubQuestionTemplateList = this.add(new ClubQuestionTemplateList(), 120)
  readonly longWenCollectTemplateList = this.add(new LongWenCollectTemplateList(), 121)
  readonly playerNoticeTemplateList = this.add(new PlayerNoticeTemplateList(), 122)
  readonly openYBPlanTemplateList = this.add(new OpenYBPlanTemplateList(), 123)

  /** Has its own file, which the version control reads. */
  readonly fileTemplateList = new FileTemplateList()

  private add<L extends TemplateList>(list: L, ...types: number[]) {
    for (const type of types) this.lists.set(type, list)
    return list
  }

  getList(type: number) {
    return this.lists.get(type)
  }
  getTypes(list: TemplateList) {
    return [...this.lists.keys()].filter((type) => this.lists.get(type) === list)
  }

  /** Empties all tables, so that the template file can be read again. */
  reset() {
    for (const list of new Set(this.lists.values())) list.reset()
  }
}
