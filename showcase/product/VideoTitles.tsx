import {Text} from '@app/kits/showcase/Text'
import {TouchableView} from '@app/kits/showcase/TouchableView'
import {t} from '@app/runtime/i18n/t'
import {scaleElementSize} from '@app/runtime/phone/screenScale'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {ShareIcon} from '../common/icons'

export interface VideoTitlesProps {
  title: string
  subtitle: string
  /** Without it there is no share button. */
  onShare?: (() => void) | undefined
}

const TITLE_LINE_HEIGHT = 30
const SUBTITLE_LINE_HEIGHT = 22

/** Title, subtitle and share button below a video. The text is centered if neither title nor subtitle wraps. */
export function VideoTitles({title, subtitle, onShare}: VideoTitlesProps) {
  const {colors} = usePluginTheme()
  const [titleHeight, setTitleHeight] = useState(0)
  const [subtitleHeight, setSubtitleHeight] = useState(0)
  const isTitleShort = Math.round(titleHeight / TITLE_LINE_HEIGHT) === 1
  const isSubtitleShort = subtitle === '' || Math.round(subtitleHeight / SUBTITLE_LINE_HEIGHT) === 1
  const alignment = isTitleShort && isSubtitleShort && styles.centered
  return (
    <View style={styles.area}>
      <Text
        role="heading"
        size={20}
        color={colors.c40}
        onLayout={({nativeEvent}) => setTitleHeight(nativeEvent.layout.height)}
        style={[styles.title, alignment]}
      >
        {title}
      </Text>
      {subtitle !== '' && (
        <Text
          size={14}
          color={colors.c41}
          onLayout={({nativeEvent}) => setSubtitleHeight(nativeEvent.layout.height)}
          style={[styles.subtitle, alignment]}
        >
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
  title: {lineHeight: TITLE_LINE_HEIGHT, fontWeight: 'bold'},
  subtitle: {lineHeight: SUBTITLE_LINE_HEIGHT},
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
