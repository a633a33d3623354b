import {TouchableView} from '@app/kits/showcase/TouchableView'
import {isAndroid} from '@app/runtime/phone/isAndroid'
import {scaleElementSize} from '@app/runtime/phone/screenScale'
import {useRoot} from '@app/runtime/plugin/useRoot'
import {getAriaLabel} from '@app/ui/ariaLabels'
import {SeekBar} from '@app/ui/SeekBar'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {MutedIcon, VolumeIcon} from '../common/icons'
import {useIsOnMobileData} from '../common/useIsOnMobileData'
import type {VideoPlayerController} from '../common/useVideoPlayer'
import {VideoPlayer} from '../common/VideoPlayer'
import type {ProductItem} from '../core/types'
import type {CardRole} from './createVideoCoordinator'

export interface CardVideoProps {
  product: ProductItem
  controller: VideoPlayerController
  role: CardRole
  style?: StyleProp<ViewStyle>
}

/** Video on a product card, with a seek bar and a mute button. */
export function CardVideo({product, controller, role, style}: CardVideoProps) {
  const {id, videoUrl, image, mainTitle} = product
  const {player, send, seekBar} = controller
  const {playing, muted, shown: isVideoShown, reached} = player
  const {isInFront} = useRoot()
  const isOnMobileData = useIsOnMobileData()
  const wasStarted = isVideoShown || reached > 0
  // On mobile data, a video isn't preloaded but only loads once it has been started.
  const isPreloadBlocked = isOnMobileData && !wasStarted
  const shouldLoad = isInFront && !isPreloadBlocked && isCloseEnoughToLoad(role)
  const SoundIcon = muted ? MutedIcon : VolumeIcon
  return (
    <VideoPlayer
      controller={controller}
      name={mainTitle}
      uri={shouldLoad ? videoUrl : ''}
      cover={role === 'far' ? '' : image}
      pressId={playing ? 'm_orvelHome_videoPause_2kD6B' : 'm_orvelHome_video_play_2kD6A'}
      pressDetails={{product_id: id, product_name: mainTitle}}
      retryId="m_orvelHome_video_retry_2kD6E"
      style={style}
    >
      {isVideoShown && (
        <>
          <SeekBar {...seekBar} style={[styles.lane, {height: scaleElementSize(16)}]}>
            <View style={styles.track}>
              <View style={[styles.done, {width: `${seekBar.fraction * 100}%`}]} />
            </View>
          </SeekBar>
          <TouchableView
            elementId={muted ? 'm_orvelHome_video_unmute_2kD6D' : 'm_orvelHome_video_mute_2kD6C'}
            aria-label={getAriaLabel(muted ? 'sound on' : 'sound off')}
            activeOpacity={0.8}
            hitSlop={8}
            onPress={() => send({type: 'mute', muted: !muted})}
            style={[styles.sound, {right: scaleElementSize(8), bottom: scaleElementSize(16)}]}
          >
            <SoundIcon size={scaleElementSize(25)} color="#FFFFFF" />
          </TouchableView>
        </>
      )}
    </VideoPlayer>
  )
}

function isCloseEnoughToLoad(role: CardRole): boolean {
  // Android keeps 50 seconds of each mounted video in the app's memory, so it only preloads those next to the active
  // one.
  if (role === 'near') return !isAndroid()
  return role === 'active' || role === 'next'
}

const styles = StyleSheet.create({
  lane: {position: 'absolute', right: 0, bottom: 0, left: 0, justifyContent: 'flex-end'},
  track: {height: 2, backgroundColor: '#00000033'},
  done: {height: 2, backgroundColor: '#FFFFFFCC'},
  sound: {position: 'absolute'},
})
