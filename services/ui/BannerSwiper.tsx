import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Pager} from '@app/ui/Pager'
import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle} from 'react-native'
import {KitIcon} from './icons/KitIcon'
import {TouchableView} from './TouchableView'

export interface BannerSwiperProps<T> {
  dataSource?: readonly T[] | null
  children(entry: T, index: number): ReactNode
  onClick?: (entry: T, index: number) => void
  /** Called when the close button of a banner is tapped. Banners have that button only if this is set. */
  onClose?: () => void
  autoplay?: boolean
  /** Time per banner in seconds. */
  autoplayTimeout?: number
  clickElmentId?: string
  bodyStyle?: StyleProp<ViewStyle>
}

export function BannerSwiper<T>({
  dataSource,
  children,
  onClick,
  onClose,
  autoplay = true,
  autoplayTimeout = 3,
  clickElmentId = '',
  bodyStyle,
}: BannerSwiperProps<T>) {
  const {colors} = usePluginTheme()
  const width = useWindowDimensions().width - 30
  // Banners are designed for 345 by 60 points.
  const height = (60 * width) / 345
  if (!Array.isArray(dataSource) || !dataSource.length) return null
  return (
    // Start again with the first banner when the number of banners changes.
    <View key={dataSource.length} style={[styles.frame, {width, height}, bodyStyle]}>
      <Pager<T>
        data={dataSource}
        width={width}
        height={height}
        loop
        autoplayMs={autoplay ? autoplayTimeout * 1000 : 0}
        renderItem={(entry, index) => (
          <View style={styles.page}>
            <TouchableView elementId={clickElmentId} onPress={() => onClick?.(entry, index)} style={styles.banner}>
              {children(entry, index)}
            </TouchableView>
            {onClose && (
              <TouchableView
                testID="close-button"
                elementId="inspectionStrategy_introduce_closeEventAffix_5ewf43"
                aria-label={t('services:common_close')}
                hitSlop={12}
                onPress={() => onClose()}
                style={styles.close}
              >
                <KitIcon name="btn_input_del" size={16} color={colors.c41} />
              </TouchableView>
            )}
          </View>
        )}
        renderDots={(index, count) => (
          <View style={styles.dots}>
            {Array.from({length: count}, (_, dot) => (
              <View
                // biome-ignore lint/suspicious/noArrayIndexKey: dots have no identity other than their position
                key={dot}
                style={
                  dot === index
                    ? [styles.active, {backgroundColor: colors.c10}]
                    : [styles.dot, {backgroundColor: colors.c43}]
                }
              />
            ))}
          </View>
        )}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  frame: {overflow: 'hidden', borderRadius: 10},
  page: {width: '100%', height: '100%'},
  banner: {width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center'},
  close: {position: 'absolute', top: 0, end: 0, width: 20, height: 20, zIndex: 100},
  dots: {position: 'absolute', bottom: 4, alignSelf: 'center', flexDirection: 'row', gap: 4, pointerEvents: 'none'},
  dot: {width: 4, height: 4, borderRadius: 4},
  active: {width: 15, height: 4, borderRadius: 2},
})
