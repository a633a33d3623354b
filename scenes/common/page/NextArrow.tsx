import {Icon} from '@app/kits/scene/appKit'
import {useApp} from '../../core/appModel'

/** Arrow at the end of a row that opens another screen. */
export function NextArrow() {
  const imageFlipStyle = useApp(app => app.imageFlipStyle)
  return <Icon name="common_icon_next_arrow" size={15} style={imageFlipStyle} />
}
