import {getStatusBarHeight, navigationBarHeight} from '@app/ui/metrics'
import {PageFrame} from '@app/ui/PageFrame'
import {SpinnerBox} from '@app/ui/SpinnerBox'
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {LNavigationHeader, type LNavigationHeaderProps} from './LNavigationHeader'

export interface LScreenProps extends Omit<LNavigationHeaderProps, 'bodyStyles'> {
  /** Whether to show the header. */
  isShowCustomNav?: boolean | undefined
  /** The header's back button calls `goBack` after `onBackPress`. */
  navigation?: {goBack(): void} | undefined
  /** Whether to show a spinner instead of the content. Takes precedence over `isNetError`. */
  isShowNormalLoading?: boolean | undefined
  /** Whether to show `errorComponent` instead of the content. */
  isNetError?: boolean | undefined
  errorComponent?: ReactNode
  isUseScrollContainer?: boolean | undefined
  /** Whether to show a spinner over the content. */
  isShowOverlayLoading?: boolean | undefined
  children?: ReactNode
}

/** Layout of a screen: a header, and below it a spinner, an error or the content. */
export function LScreen({
  isShowCustomNav = true,
  onBackPress,
  navigation,
  isShowNormalLoading = false,
  isNetError = false,
  errorComponent,
  isUseScrollContainer = false,
  isShowOverlayLoading = false,
  children,
  ...header
}: LScreenProps) {
  function goBack() {
    onBackPress?.()
    navigation?.goBack()
  }
  function getReplacement() {
    if (isShowNormalLoading) return <PageSpinner />
    if (isNetError) return <View style={styles.content}>{errorComponent}</View>
    return null
  }
  return (
    <PageFrame
      background="transparent"
      header={isShowCustomNav && <LNavigationHeader {...header} onBackPress={goBack} />}
      replacement={getReplacement()}
      loadingIndicator={isShowOverlayLoading && <OverlaySpinner />}
      scroll={isUseScrollContainer && {contentContainerStyle: styles.scrolled}}
    >
      {isUseScrollContainer ? children : <View style={styles.content}>{children}</View>}
    </PageFrame>
  )
}

/** Spinner near the center of the screen. `bottom` moves it up by the height of the header. */
const PageSpinner = () => (
  <View style={[styles.page, {bottom: navigationBarHeight + getStatusBarHeight()}]}>
    <SpinnerBox color="#F18D00" />
  </View>
)

const OverlaySpinner = () => (
  <View style={styles.overlay}>
    <SpinnerBox color="#F18D00" />
  </View>
)

const styles = StyleSheet.create({
  content: {flex: 1},
  scrolled: {flexGrow: 1},
  page: {flex: 1, alignItems: 'center', justifyContent: 'center', zIndex: 3000},
  overlay: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    zIndex: 999,
    elevation: 2.5,
    shadowOpacity: 0,
  },
})
