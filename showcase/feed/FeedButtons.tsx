import {TouchableView} from '@app/kits/showcase/TouchableView'
import {t} from '@app/runtime/i18n/t'
import {scaleElementSize} from '@app/runtime/phone/screenScale'
import {AutoFitText} from '@app/ui/AutoFitText'
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {formatEnjoyNumber} from '../common/formatEnjoyNumber'
import {ShareIcon} from '../common/icons'
import {LikeIcon} from '../common/LikeIcon'
import type {Likes} from '../core/types'

export interface FeedButtonsProps {
  likes: Likes
  onShare(): void
  onLike(): void
}

/** Column with the share and like buttons, next to a video's titles. */
export function FeedButtons({likes, onShare, onLike}: FeedButtonsProps) {
  const {shareSwitch, enjoySwitch, enjoyNum = 0, enjoyFlag} = likes
  const liked = enjoyFlag === 1
  const like = t('common_shopping_like')
  const count = enjoyNum > 0 ? formatEnjoyNumber(enjoyNum) : ''
  const size = scaleElementSize(40)
  return (
    <View style={[styles.column, {width: size}]}>
      {shareSwitch === 1 && (
        <IconButton elementId="m_orvelVideo_share_zf93c" label={t('share_devices')} onPress={onShare}>
          <ShareIcon size={size} color="#FFFFFF" />
        </IconButton>
      )}
      {enjoySwitch === 1 && (
        <IconButton
          elementId={liked ? 'm_orvelVideo_unlike_vr4uT' : 'm_orvelVideo_like_CWe6U'}
          label={count || like}
          ariaLabel={count ? `${like} ${count}` : like}
          isOn={liked}
          onPress={onLike}
        >
          <LikeIcon liked={liked} size={size} color="#FFFFFF" />
        </IconButton>
      )}
    </View>
  )
}

interface IconButtonProps {
  elementId: string
  label: string
  /** Label for screen readers, if it differs from the visible one. */
  ariaLabel?: string
  isOn?: boolean
  onPress(): void
  children: ReactNode
}

const IconButton = ({elementId, label, ariaLabel = label, isOn, onPress, children}: IconButtonProps) => (
  <TouchableView
    elementId={elementId}
    aria-label={ariaLabel}
    aria-selected={isOn}
    activeOpacity={1}
    onPress={onPress}
    style={styles.button}
  >
    {children}
    <View style={styles.label}>
      <AutoFitText initFontSize={scaleElementSize(12)} color="#FFFFFF" style={styles.text}>
        {label}
      </AutoFitText>
    </View>
  </TouchableView>
)

const styles = StyleSheet.create({
  column: {gap: 16},
  button: {alignItems: 'center'},
  // Wider than the icon, to leave room for long translations.
  label: {width: 60},
  text: {fontWeight: 'bold', textAlign: 'center'},
})
