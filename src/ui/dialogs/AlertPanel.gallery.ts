import { app, gameData } from '../../core/app'
import { ALERTTYPE } from '../../data/types/AlertType'
import { COLORTYPE } from '../../data/types/ColorType'
import { specimen } from '../../gallery/gallery'

const { greenStr, blueStr, purpleStr, orangeStr, redStr, pinkStr, yellowStr, drakYellowStr } = COLORTYPE
const colorTags = { greenStr, blueStr, purpleStr, orangeStr, redStr, pinkStr, yellowStr, drakYellowStr }
const colored = ([name, tag]: [string, string]) => `是否花费[${tag}]20元宝[-]（${name}）继续？`

const alert = (name: string, ...show: Parameters<ReturnType<typeof gameData.getAlert>['show']>) =>
  specimen('AlertPanel', name, () => gameData.getAlert().show(...show))

alert('notice', ALERTTYPE.notice, '背包空间不足', { time: 10 })
alert('question', ALERTTYPE.question, '是否花费[0x04c416]20元宝[-]继续寻宝？', { remindKey: 'qmxb_buy3' })
alert('yes or no', ALERTTYPE.yesNo, '[0xff7200]青衫客[-]邀请你加入帮派“听雨楼”，是否同意？')
alert(
  'information',
  ALERTTYPE.information,
  '每日零点刷新次数。\n组队挑战时，队友越多，经验越高。\n请在活动时间内完成。',
)
const long = '江湖路远，且行且珍惜。'.repeat(18)
alert('long text', ALERTTYPE.question, long, { title: '很长的消息' })
alert('long question', ALERTTYPE.question, long, { remindKey: 'qmxb_buy3' })
alert('scrolling question', ALERTTYPE.question, long.repeat(4), { remindKey: 'qmxb_buy3', title: '放不下的消息' })
alert('scrolling information', ALERTTYPE.information, long.repeat(4))
alert('colors', ALERTTYPE.question, Object.entries(colorTags).map(colored).join('\n'))
specimen('AlertPanel', 'rules', () => {
  const rules = app.descriptionTable.getDescription('zhengba01')
  gameData.getAlert().show(ALERTTYPE.notice, rules, { title: '玩法介绍' })
})
