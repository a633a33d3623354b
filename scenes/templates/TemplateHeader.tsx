import {Text} from '@app/kits/scene/appKit'
import {CachedImage} from '@app/kits/scene/CachedImage'
import {t} from '@app/runtime/i18n/t'
import {navigationBarHeight} from '@app/ui/metrics'
import {StyleSheet, useWindowDimensions, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {RecommendSceneSupportType} from '../common/scene/recommendTypeTables'
import {getImageSource} from '../core/images'

/** Banner with the name, description and image of the template. It extends behind the transparent header. */
export function TemplateHeader({recommendSceneType}: {recommendSceneType: number}) {
  const {top} = useSafeAreaInsets()
  const {width} = useWindowDimensions()
  const appearance = RecommendSceneSupportType[recommendSceneType]
  const topPadding = {paddingTop: top + navigationBarHeight}
  if (!appearance) return <View style={topPadding} />
  const {local_nameKey, local_descKey, local_bgImageKey, local_bgColor, local_backIconColor: color} = appearance
  return (
    <View style={[styles.banner, topPadding, {backgroundColor: local_bgColor}]}>
      <Text role="heading" size={23} color={color} style={styles.name}>
        {t(local_nameKey)}
      </Text>
      <Text size={14} color={color} style={styles.description}>
        {t(local_descKey)}
      </Text>
      <CachedImage source={getImageSource(local_bgImageKey)} style={{width, height: (width * 170) / 375}} />
    </View>
  )
}

const styles = StyleSheet.create({
  banner: {borderBottomLeftRadius: 15, borderBottomRightRadius: 15, overflow: 'hidden'},
  name: {marginHorizontal: 25, lineHeight: 32, fontWeight: 'bold'},
  description: {marginTop: 4, marginBottom: 8, marginHorizontal: 25, lineHeight: 20},
})
