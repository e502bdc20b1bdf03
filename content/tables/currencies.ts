import { item } from './goods'

// Items that stand for currencies. The client adds them to the currency as soon as they are gained, so they are in no
// bag

export const experience = item('经验')
export const copper = item('铜币')
export const insight = item('阅历')
export const merit = item('帮贡')
export const chivalry = item('侠义值')
export const bound = item('绑定元宝')
