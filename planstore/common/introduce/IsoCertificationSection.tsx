import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {AppText} from '@app/ui/AppText'
import {StyleSheet} from 'react-native'
import {getImage} from '../../core/images/getImage'
import {IntroduceBlock} from './IntroduceBlock'

/** Section about how the service protects the user's privacy. */
export function IsoCertificationSection() {
  const {colors} = usePluginTheme()
  return (
    <IntroduceBlock title={t('service.introduce.title.iso')}>
      <AppText size={14} color={colors.c40} style={styles.text}>
        {t('service.introduce.content.iso_new')}
      </AppText>
      <FastImage source={getImage('pic_privacy')} resizeMode="stretch" style={styles.image} />
    </IntroduceBlock>
  )
}

const styles = StyleSheet.create({
  text: {lineHeight: 24},
  image: {width: '100%', aspectRatio: 650 / 484, marginTop: 14, borderRadius: 15},
})
