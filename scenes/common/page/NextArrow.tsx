import {Icon} from '@app/kits/scene/appKit'
import {useApp} from '../../core/appModel'

/** At the end of a row that leads on. */
export const NextArrow = () => (
  <Icon name="common_icon_next_arrow" size={15} style={useApp(app => app.imageFlipStyle)} />
)
