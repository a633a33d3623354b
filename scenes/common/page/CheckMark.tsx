import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {defineGlyph} from '@app/ui/glyph'
import {disc, ring, tick} from '@app/ui/shapes'

const Checked = defineGlyph({
  size: 24,
  parts: [
    {d: disc(448), color: '#F18D00'},
    {d: tick, stroke: 80, color: '#FFFFFF'},
  ],
})
const Unchecked = defineGlyph({size: 24, parts: [{d: ring(448, 64), color: '#C2C2C2'}]})

/** Shows whether a row is selected. The row itself handles taps and tells screen readers its state. */
export function CheckMark({checked, size = 24}: {checked: boolean; size?: number}) {
  const {colors} = usePluginTheme()
  return checked ? (
    <Checked size={size} color={[colors.c10, colors.c107]} />
  ) : (
    <Unchecked size={size} color={colors.c52} />
  )
}
