import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, useWindowDimensions} from 'react-native'
import {useStore} from '../../core/appModel'
import {BLOCK_HORIZONTAL_INSET, IntroduceBlock} from './IntroduceBlock'
import {IntroduceVideo} from './IntroduceVideo'

/** Total space on both sides of the video. */
const VIDEO_HORIZONTAL_INSET = BLOCK_HORIZONTAL_INSET + 10

/** Video about the plans. If they include descriptive alerts, `AiInsightBanner` is shown instead. */
export function BenefitsIntroSection() {
  const {colors} = usePluginTheme()
  const width = useWindowDimensions().width - VIDEO_HORIZONTAL_INSET
  const {hasDescriptiveAlert, video} = useStore(({dataCache}) => dataCache)
  if (hasDescriptiveAlert || !video.source) return null
  return (
    <IntroduceBlock title={t('service.introduce.benefits.title')} titleSize={23}>
      <AppText size={14} color={colors.c40} style={styles.text}>
        {t('service.introduce.newcontent')}
      </AppText>
      <IntroduceVideo
        width={width}
        height={(width * 388) / 690}
        source={video.source}
        poster={video.poster}
        style={styles.video}
      />
    </IntroduceBlock>
  )
}

const styles = StyleSheet.create({
  text: {lineHeight: 24},
  video: {alignSelf: 'center', marginVertical: 20, borderRadius: 10},
})
