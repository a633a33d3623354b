import {isIos} from '@app/runtime/phone/isAndroid'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {Header} from '@app/services/ui/Header'
import {kitSizes} from '@app/services/ui/kitSizes'
import {AppText} from '@app/ui/AppText'
import {scaleSize} from '@app/ui/metrics'
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {PageFrame} from '../../common/look/PageFrame'
import {getBusinessImage} from '../../core/images/getBusinessImage'

interface GuideFrameProps {
  title: string
  onBackPress(): void
  children?: ReactNode
}

/** Layout of a guide screen: a success message with the next steps below it. */
export function GuideFrame({title, onBackPress, children}: GuideFrameProps) {
  const {colors} = usePluginTheme()
  const {top} = useSafeAreaInsets()
  // Measured from the top edge of the display, including the status bar, but always below the header.
  const paddingTop = Math.max(scaleSize(isIos() ? 105 : 75), top + kitSizes.headerHeight)
  return (
    <PageFrame
      background={colors.c54}
      header={
        <>
          <FastImage source={getBusinessImage('AgentGuideBg')} style={styles.behind} />
          <Header absolute onBackPress={onBackPress} />
        </>
      }
      scroll={{contentContainerStyle: [styles.content, {paddingTop}]}}
    >
      <View style={styles.head}>
        <FastImage source={getBusinessImage('icon_success')} resizeMode="contain" style={styles.icon} />
        <AppText role="heading" size={20} color={colors.c40} style={styles.title}>
          {title}
        </AppText>
      </View>
      {children}
    </PageFrame>
  )
}

const styles = StyleSheet.create({
  behind: {position: 'absolute', top: 0, start: 0, width: '100%', aspectRatio: 375 / 300},
  content: {gap: 20, paddingHorizontal: 15, paddingBottom: 40},
  head: {alignItems: 'center', gap: 12},
  icon: {width: 180, height: 62},
  title: {fontWeight: 'bold', textAlign: 'center'},
})
