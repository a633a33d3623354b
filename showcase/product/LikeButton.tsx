import {Text} from '@app/kits/showcase/Text'
import {t} from '@app/runtime/i18n/t'
import {scaleElementSize} from '@app/runtime/phone/screenScale'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {formatEnjoyNumber} from '../common/formatEnjoyNumber'
import {LikeIcon} from '../common/LikeIcon'
import {FloatingButton} from './FloatingButton'
import {getLikeButtonBottom} from './getLikeButtonLift'

export interface LikeButtonProps {
  /** 1 if the user likes the product. */
  enjoyFlag?: number | undefined
  enjoyNum?: number | undefined
  /** How far the button is moved up from its resting position. */
  lift: number
  onPress(): void
}

export function LikeButton({enjoyFlag, enjoyNum = 0, lift, onPress}: LikeButtonProps) {
  const {colors} = usePluginTheme()
  const {bottom} = useSafeAreaInsets()
  const liked = enjoyFlag === 1
  const count = enjoyNum > 0 ? formatEnjoyNumber(enjoyNum) : ''
  return (
    <FloatingButton
      bottom={getLikeButtonBottom(bottom)}
      lift={lift}
      elementId={liked ? 'm_orvelItem_unlike_LnZbg' : 'm_orvelItem_like_Kux01'}
      testID="m_item_service_bar_mi1j21"
      label={[t('common_shopping_like'), count].filter(Boolean).join(' ')}
      isOn={liked}
      onPress={onPress}
    >
      <LikeIcon liked={liked} size={scaleElementSize(30)} color={colors.c40} />
      {count !== '' && (
        <Text
          size={scaleElementSize(14)}
          color={liked ? '#F18D00' : colors.c40}
          style={{lineHeight: scaleElementSize(21), textAlign: 'center'}}
        >
          {count}
        </Text>
      )}
    </FloatingButton>
  )
}
