import type {PictureSource} from '@app/runtime/remotePictures'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {Overlay, type OverlayProps} from '@app/ui/Overlay'
import type {ReactNode} from 'react'
import {StyleSheet, useWindowDimensions, View} from 'react-native'

interface PictureSheetProps extends Pick<OverlayProps, 'visible' | 'maskClosable' | 'onClose' | 'onRequestClose'> {
  /** Behind the upper part, so wide as the sheet and, by its width, so high; or a view of the sheet's width. */
  behind: {source: PictureSource; ratio: number} | ((width: number) => ReactNode)
  children: ReactNode
}

/** A sheet above the lower edge with a picture behind its heading. */
export function PictureSheet({behind, children, ...overlay}: PictureSheetProps) {
  const {colors, isRTL} = usePluginTheme()
  const window = useWindowDimensions()
  const width = window.width - 25
  return (
    <Overlay
      {...overlay}
      placement="bottom"
      rtl={isRTL}
      style={[styles.sheet, {width, maxHeight: window.height * 0.85, backgroundColor: colors.c43}]}
      bodyStyle={styles.body}
    >
      <View style={[styles.behind, isRTL && styles.mirrored]}>
        {typeof behind === 'function' ? (
          behind(width)
        ) : (
          <FastImage source={behind.source} resizeMode="stretch" style={{width, height: width * behind.ratio}} />
        )}
      </View>
      {children}
    </Overlay>
  )
}

const styles = StyleSheet.create({
  sheet: {marginHorizontal: 12.5, marginBottom: 25, borderRadius: 15, overflow: 'hidden'},
  body: {gap: 10, padding: 20, paddingTop: 25},
  behind: {position: 'absolute', top: 0, start: 0},
  mirrored: {transform: [{scaleX: -1}]},
})
