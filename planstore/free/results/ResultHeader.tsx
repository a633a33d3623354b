import {t} from '@app/runtime/i18n/t'
import type {RemoteImageSource} from '@app/runtime/remoteImages'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {SuccessTitle} from '../../common/look/SuccessTitle'

/** Success message with the image and the name of the camera that got the plan. */
export function ResultHeader({image, name}: {image: RemoteImageSource; name: string}) {
  const {c10, c40, c54} = usePluginTheme().colors
  return (
    <>
      <SuccessTitle color={c10} style={styles.title}>
        {t('result.freeStrategy.receive')}
      </SuccessTitle>
      <View style={[styles.camera, {backgroundColor: c54}]}>
        <FastImage source={image} resizeMode="contain" style={styles.image} />
        <AppText size={16} color={c40} style={styles.name}>
          {name}
        </AppText>
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  title: {paddingVertical: 15},
  camera: {flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, borderRadius: 10},
  image: {width: 50, height: 50},
  name: {flex: 1},
})
