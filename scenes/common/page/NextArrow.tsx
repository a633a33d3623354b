import {Icon} from '@app/kits/scene/appKit'
import {useApp} from '../../core/appModel'

/** Arrow at the end of a row that opens another screen. */
export const NextArrow = () => (
  <Icon name="common_icon_next_arrow" size={15} style={useApp(app => app.imageFlipStyle)} />
)
