import {t} from '@app/runtime/i18n/t'
import type {RemoteImageSource} from '@app/runtime/remoteImages'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {TouchableView} from '@app/services/ui/TouchableView'
import {Overlay, type OverlayProps} from '@app/ui/Overlay'
import type {ReactNode} from 'react'
import {StyleSheet, useWindowDimensions, View} from 'react-native'
import {PlanIcon} from './PlanIcon'

interface ImageSheetProps extends Pick<OverlayProps, 'visible' | 'maskClosable' | 'onClose'> {
  /**
   * Image behind the upper part of the sheet, or a function that renders a view for the sheet's width. `ratio` is the
   * image's height divided by its width.
   */
  backdrop: {source: RemoteImageSource; ratio: number} | ((width: number) => ReactNode)
  /** Analytics ID of the close button above the sheet, which calls `onClose`. Without it, there is no close button. */
  closeId?: string
  children: ReactNode
}

/** Bottom sheet with an image behind its heading. */
export function ImageSheet({backdrop, closeId, children, ...overlay}: ImageSheetProps) {
  const {colors, isRTL} = usePluginTheme()
  const window = useWindowDimensions()
  const width = window.width - 25
  // Leaves room for the close button above the sheet.
  const maxHeight = window.height * (closeId ? 0.8 : 0.85)
  return (
    <Overlay {...overlay} placement="bottom" style={[styles.place, {width}]} bodyStyle={styles.whole}>
      {closeId && (
        <TouchableView
          elementId={closeId}
          aria-label={t('services:common_close')}
          style={styles.close}
          onPress={overlay.onClose}
        >
          <PlanIcon name="icon_popup_close" size={30} />
        </TouchableView>
      )}
      <View style={[styles.sheet, {maxHeight, backgroundColor: colors.c43}]}>
        <View style={[styles.behind, isRTL && styles.mirrored]}>
          {typeof backdrop === 'function' ? (
            backdrop(width)
          ) : (
            <FastImage source={backdrop.source} resizeMode="stretch" style={{width, height: width * backdrop.ratio}} />
          )}
        </View>
        {children}
      </View>
    </Overlay>
  )
}

const styles = StyleSheet.create({
  // Lets touches beside the close button through, so that they count as taps outside the sheet.
  place: {marginHorizontal: 12.5, marginBottom: 25, pointerEvents: 'box-none'},
  whole: {pointerEvents: 'box-none'},
  close: {alignSelf: 'flex-end', padding: 10},
  sheet: {flexShrink: 1, gap: 10, padding: 20, paddingTop: 25, borderRadius: 15, overflow: 'hidden'},
  behind: {position: 'absolute', top: 0, start: 0},
  mirrored: {transform: [{scaleX: -1}]},
})
