import { image, label, layout, sprite } from '../../ui/layout/layout'

/** Distances of a champion's picture, title and name from the plate. The plate covers the picture's lower edge. */
const offsetY = { picture: 22, title: 36, name: -1 }
const head = (x: number, y: number) => sprite(x, y + offsetY.picture, { anchor: [0.5, 0], scale: 0.85 })
const plate = (x: number, y: number) => image(x, y, { frame: 'plate/dusk.png', size: [200, 44] })
const titleOf = (x: number, y: number) => sprite(x, y + offsetY.title, {})
const nameOf = (x: number, y: number) => label(x, y + offsetY.name, { color: 0xf3ebdf, shadow: true, maxWidth: 180 })

const first = [341, 350] as const
const second = [217, 78] as const
const third = [463, 78] as const

/** The three best players, the first above the others. The right column is created in the code. */
export const warSportsPanel = layout('warSportsPanel.ExportJson', [1200, 720], {
  bgBack: sprite(341, 337.5, { outPic: 'warSportsBack.png' }),
  baZhuImg1: head(...first),
  baZhuImg2: head(...second),
  baZhuImg3: head(...third),
  plate1: plate(...first),
  plate2: plate(...second),
  plate3: plate(...third),
  titleImg1: titleOf(...first),
  titleImg2: titleOf(...second),
  titleImg3: titleOf(...third),
  nameLabel1: nameOf(...first),
  nameLabel2: nameOf(...second),
  nameLabel3: nameOf(...third),
})
