import {Text, TouchableView} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {getImageSize} from '@app/ui/getImageSize'
import {useState} from 'react'
import {Image, StyleSheet, useWindowDimensions, View} from 'react-native'
import {useApp} from '../../core/appModel'
import {TemplateAnimation} from './TemplateAnimation'
import type {Template} from './templates'

interface TemplateCardProps {
  template: Template
  /** Whether this is the first card, the only one with space for the large image and the description. */
  isFirst: boolean
  onPress(template: Template): void
}

export function TemplateCard({template, isFirst, onPress}: TemplateCardProps) {
  const {colors} = usePluginTheme()
  const {recommendSceneType, scenePic, sceneBigPic, local_nameKey, local_descKey} = template
  const largeImage = isFirst ? sceneBigPic : undefined
  return (
    <TouchableView
      elementId={`recommend_normalSceneListDisableCell_${recommendSceneType}`}
      onPress={() => onPress(template)}
      style={[styles.card, {backgroundColor: colors.c54_50}]}
    >
      {largeImage ? <LargeImage type={recommendSceneType} uri={largeImage} /> : null}
      <View style={styles.texts}>
        <Text>{t(local_nameKey)}</Text>
        {largeImage ? (
          <Text size={12} color={colors.c41} style={styles.description}>
            {t(local_descKey)}
          </Text>
        ) : null}
        {!largeImage && scenePic ? <SmallImage uri={scenePic} /> : null}
      </View>
    </TouchableView>
  )
}

function LargeImage({type, uri}: {type: number | string; uri: string}) {
  const width = useWindowDimensions().width - 50
  const size = {width, height: (width * 260) / 325}
  return uri.includes('.json') ? (
    <TemplateAnimation type={type} uri={uri} style={size} />
  ) : (
    <Image source={{uri}} style={size} />
  )
}

/** Image strip that shows the scene's trigger and actions. Invisible until the image's proportions are known. */
function SmallImage({uri}: {uri: string}) {
  const imageFlipStyle = useApp(app => app.imageFlipStyle)
  const [ratio, setRatio] = useState(0)
  return (
    <Image
      source={{uri}}
      resizeMode="contain"
      onLoad={() => getImageSize({uri}, (width, height) => setRatio(width / height))}
      style={[{height: 48, width: 48 * (ratio || 1), opacity: ratio ? 1 : 0}, imageFlipStyle]}
    />
  )
}

const styles = StyleSheet.create({
  card: {borderRadius: 15, overflow: 'hidden'},
  texts: {padding: 16, gap: 8},
  description: {lineHeight: 18},
})
