import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {AppText} from '@app/ui/AppText'
import {DirectedView} from '@app/ui/DirectedView'
import {Pager} from '@app/ui/Pager'
import {useState} from 'react'
import {StyleSheet, useWindowDimensions, View} from 'react-native'
import {useStore} from '../../core/appModel'
import {type Feature, getAdvancedFeatures} from './getAdvancedFeatures'
import {BLOCK_HORIZONTAL_INSET, IntroduceBlock} from './IntroduceBlock'
import {PagerDots} from './PagerDots'

const MIN_HEIGHT = 400

/** Pager that presents the features of the plans, one per page. */
export function AdvancedFeaturesSection() {
  const {isRTL} = usePluginTheme()
  const width = useWindowDimensions().width - BLOCK_HORIZONTAL_INSET
  const features = getAdvancedFeatures(useStore(({dataCache}) => dataCache))
  const [currentIndex, setCurrentIndex] = useState(0)
  /** Height of each feature's page, by title. */
  const [heights, setHeights] = useState<Record<string, number>>({})
  if (!features.length) return null
  const currentFeature = features[currentIndex]
  const currentHeight = currentFeature && heights[currentFeature.title]
  const pagerHeight = Math.max(MIN_HEIGHT, currentHeight ?? 0)
  return (
    <IntroduceBlock title={t('service_benefits_introduction_advanced_features_title')}>
      <Pager
        data={features}
        width={width}
        style={styles.pager}
        onIndexChange={setCurrentIndex}
        renderItem={feature => (
          <View style={{height: pagerHeight}}>
            <DirectedView
              rtl={isRTL}
              onLayout={({nativeEvent}) =>
                setHeights(heights => ({...heights, [feature.title]: nativeEvent.layout.height}))
              }
            >
              <FeaturePage {...feature} />
            </DirectedView>
          </View>
        )}
        renderDots={(index, count) => <PagerDots count={count} current={index} />}
      />
    </IntroduceBlock>
  )
}

function FeaturePage({title, text, image}: Feature) {
  const {colors} = usePluginTheme()
  return (
    <>
      <View style={styles.texts}>
        <AppText size={16} color={colors.c40} style={styles.title}>
          {t(title)}
        </AppText>
        <AppText size={16} color={colors.c41} style={styles.text}>
          {'key' in text ? t(text.key) : text.content}
        </AppText>
      </View>
      <FastImage source={image} resizeMode="stretch" style={styles.image} />
    </>
  )
}

const styles = StyleSheet.create({
  pager: {alignSelf: 'center'},
  texts: {gap: 6, minHeight: 121},
  title: {fontWeight: 'bold'},
  text: {lineHeight: 24},
  image: {width: '100%', height: 228, marginTop: 15},
})
