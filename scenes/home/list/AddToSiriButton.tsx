import {Image, Text, TouchableView} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {isAndroid} from '@app/runtime/phone/isAndroid'
import {StyleSheet, View} from 'react-native'
import {NextArrow} from '../../common/page/NextArrow'
import {sceneModuleConfig} from '../../core/config'
import {getVelariImageUri} from '../../core/images'
import {useGuideTarget} from '../guide/useGuideTarget'

/** Button that opens the Siri shortcuts. Hidden on Android and in OEM apps, which don't support them. */
export function AddToSiriButton({onPress}: {onPress(): void}) {
  const isSupported = !isAndroid() && sceneModuleConfig.isOEM !== 'true'
  return isSupported ? <Chip onPress={onPress} /> : null
}

function Chip({onPress}: {onPress(): void}) {
  const guideTarget = useGuideTarget(`${sceneModuleConfig.moduleKey}_custom_siriBtn_5d7e8f`)
  return (
    <View {...guideTarget}>
      <TouchableView elementId="custom_manual_addToSiri_00001" onPress={onPress} style={styles.chip}>
        <Image source={getVelariImageUri('siri')} size={22} />
        <Text size={14}>{t('smart_scenes_manual_add_to_siri')}</Text>
        <NextArrow />
      </TouchableView>
    </View>
  )
}

const styles = StyleSheet.create({chip: {flexDirection: 'row', alignItems: 'center', gap: 6}})
