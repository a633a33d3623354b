import {Text} from '@app/kits/showcase/Text'
import {TouchableView} from '@app/kits/showcase/TouchableView'
import {t} from '@app/runtime/i18n/t'
import {scaleElementSize} from '@app/runtime/phone/screenScale'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {useState} from 'react'
import {type LayoutChangeEvent, StyleSheet, View} from 'react-native'
import {ShareIcon} from '../common/icons'

export interface VideoTitlesProps {
  title: string
  subtitle: string
  /** Without it there is no share button. */
  onShare?: (() => void) | undefined
}

const LINE = {title: 30, subtitle: 22}

/** Title, subtitle and share button below a video. The text is centered if neither title nor subtitle wraps. */
export function VideoTitles({title, subtitle, onShare}: VideoTitlesProps) {
  const {colors} = usePluginTheme()
  const [heights, setHeights] = useState({title: 0, subtitle: 0})
  const measure = (text: keyof typeof heights) => (event: LayoutChangeEvent) => {
    const {height} = event.nativeEvent.layout
    setHeights(heights => ({...heights, [text]: height}))
  }
  const isOneLine = (text: keyof typeof heights) => Math.round(heights[text] / LINE[text]) === 1
  const isCentered = isOneLine('title') && (subtitle === '' || isOneLine('subtitle'))
  const alignment = isCentered && styles.centered
  return (
    <View style={styles.area}>
      <Text role="heading" size={20} color={colors.c40} onLayout={measure('title')} style={[styles.title, alignment]}>
        {title}
      </Text>
      {subtitle !== '' && (
        <Text size={14} color={colors.c41} onLayout={measure('subtitle')} style={[styles.subtitle, alignment]}>
          {subtitle}
        </Text>
      )}
      {onShare && (
        <TouchableView
          hitSlop={{top: 3, bottom: 3}}
          elementId="m_orvelItem_share_EsGc7"
          onPress={onShare}
          style={[styles.share, {borderColor: colors.c52}]}
        >
          <ShareIcon size={scaleElementSize(24)} color={colors.c40} />
          <Text size={14} color={colors.c40}>
            {t('share_devices')}
          </Text>
        </TouchableView>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  area: {paddingTop: 16, gap: 6},
  title: {lineHeight: LINE.title, fontWeight: 'bold'},
  subtitle: {lineHeight: LINE.subtitle},
  centered: {textAlign: 'center'},
  share: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 6,
    marginTop: 8,
    paddingVertical: 6,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 20,
  },
})
