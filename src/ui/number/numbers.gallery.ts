import { specimen } from '../../gallery/gallery'
import { onBoard } from '../../gallery/onBoard'
import { ImageNumberLabel } from './ImageNumberLabel'

const styles = [0, 6, 7, 103, 106, 200, 201]
specimen('ImageNumberLabel', 'styles', () =>
  onBoard(
    ...styles.map((style) => {
      const label = new ImageNumberLabel()
      label.setAnchorPoint(0, 0.5)
      label.setType(style)
      label.setNumber('+1234567890')
      return label
    }),
  ),
)
