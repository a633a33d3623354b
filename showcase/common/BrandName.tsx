import {Text} from '@app/kits/showcase/Text'
import {edition} from '@app/runtime/edition/edition'
import {scaleElementSize} from '@app/runtime/phone/screenScale'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'

/** Brand name at the end of a list. */
export function BrandName() {
  const {colors} = usePluginTheme()
  const height = scaleElementSize(15)
  return (
    <Text
      aria-hidden
      size={height}
      color={colors.c54a}
      style={{lineHeight: height * 1.2, minWidth: scaleElementSize(60), textAlign: 'center', fontWeight: '800'}}
    >
      {edition.config.brandName}
    </Text>
  )
}
