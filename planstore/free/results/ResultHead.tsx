import {t} from '@app/runtime/i18n/t'
import type {PictureSource} from '@app/runtime/remotePictures'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {PlanIcon} from '../../common/look/PlanIcon'

/** A plan has begun, and the camera that has it. */
export function ResultHead({picture, name}: {picture: PictureSource; name: string}) {
  const {c10, c40, c43, c54} = usePluginTheme().colors
  return (
    <>
      <View style={styles.title}>
        <PlanIcon name="common_checkbox_plus_s" size={25} color={[c10, c43]} />
        <AppText role="heading" size={23} color={c40} style={styles.titleText}>
          {t('result.freeStrategy.receive')}
        </AppText>
      </View>
      <View style={[styles.camera, {backgroundColor: c54}]}>
        <FastImage source={picture} resizeMode="contain" style={styles.picture} />
        <AppText size={16} color={c40} style={styles.name}>
          {name}
        </AppText>
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  title: {flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 15},
  titleText: {flex: 1, fontWeight: 'bold'},
  camera: {flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, borderRadius: 10},
  picture: {width: 50, height: 50},
  name: {flex: 1},
})
