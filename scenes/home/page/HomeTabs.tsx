import {Text, TouchableView} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AccessibilityHidden} from '@app/ui/AccessibilityHidden'
import {useNativeDriver} from '@app/ui/nativeDriver'
import {useFittingFontSize} from '@app/ui/useFittingFontSize'
import Svg, {Path} from '@app/ui/vector'
import {type ReactNode, useEffect, useState} from 'react'
import {Animated, StyleSheet, useWindowDimensions, View} from 'react-native'
import {HomeTab} from '../../core/homeTab'
import {PANEL_PADDING_TOP, TAB_BAR_HEIGHT} from '../useListMinHeight'

interface HomeTabsProps {
  selectedTab: HomeTab
  onChange(tab: HomeTab): void
  recommended: ReactNode
  myScenes: ReactNode
}

const tabs = [
  {tab: HomeTab.Recommended, text: 'smart_recommendation_tab', elementId: 'home_clickSubTab_zxc001'},
  {tab: HomeTab.MyScenes, text: 'smart_my_scenes_tab', elementId: 'home_clickSubTab_zxc002'},
]

/** Two lists side by side, each under its own tab. Selecting a tab slides its list in. */
export function HomeTabs({selectedTab, onChange, recommended, myScenes}: HomeTabsProps) {
  const {colors, isRTL} = usePluginTheme()
  const width = useWindowDimensions().width - 30
  /** Moves from the index of one tab to that of the other. */
  const [tabPosition] = useState(() => new Animated.Value(selectedTab))
  useEffect(() => {
    const slide = Animated.timing(tabPosition, {toValue: selectedTab, duration: 300, useNativeDriver})
    slide.start()
    return () => slide.stop()
  }, [tabPosition, selectedTab])

  /** Distance from the first list to the second one, which is on its left in RTL layouts. */
  const listDistance = isRTL ? -width : width
  /** Distance from the first tab to the second one. Each tab is half as wide as a list. */
  const tabDistance = listDistance / 2
  /** Returns a style that moves a view by this distance while the second tab becomes the selected one. */
  const slideBy = (distance: number) => ({
    transform: [{translateX: tabPosition.interpolate({inputRange: [0, 1], outputRange: [0, distance]})}],
  })
  // The selected tab joins the panel below, so the panel has a rounded corner only under the other tab.
  const roundedCorner = selectedTab === HomeTab.Recommended ? styles.endCorner : styles.startCorner
  return (
    <View style={styles.area}>
      <View role="tablist" style={styles.bar}>
        <Animated.View style={[styles.plate, slideBy(tabDistance)]}>
          <TabBackground width={width / 2} color={colors.c43} />
        </Animated.View>
        {tabs.map(({tab, text, elementId}) => (
          <TouchableView
            key={tab}
            role="tab"
            aria-selected={tab === selectedTab}
            elementId={elementId}
            throttle={false}
            onPress={() => onChange(tab)}
            style={styles.tab}
          >
            <TabName name={t(text)} isActive={tab === selectedTab} />
          </TouchableView>
        ))}
      </View>
      <View style={[styles.panelTop, roundedCorner, {backgroundColor: colors.c43}]} />
      <Animated.View style={[styles.lists, {width: 2 * width}, slideBy(-listDistance)]}>
        <AccessibilityHidden when={selectedTab !== HomeTab.Recommended} style={{width}}>
          {recommended}
        </AccessibilityHidden>
        <AccessibilityHidden when={selectedTab !== HomeTab.MyScenes} style={{width}}>
          {myScenes}
        </AccessibilityHidden>
      </Animated.View>
    </View>
  )
}

function TabName({name, isActive}: {name: string; isActive: boolean}) {
  const {colors} = usePluginTheme()
  const fitting = useFittingFontSize({initial: 16, lines: 1, minSize: 9})
  const {fontSize} = fitting.style
  return (
    <Text
      {...fitting}
      color={isActive ? colors.c40 : colors.c41}
      style={[fitting.style, styles.text, !isActive && {fontSize: Math.min(14, fontSize)}]}
    >
      {name}
    </Text>
  )
}

/** How far the background's curved sides extend beyond the tab. */
const SIDE_OVERHANG = 30

/** Background shape of the active tab. It joins the panel below and curves out on both sides. */
const TabBackground = ({width, color}: {width: number; color: string}) => (
  <Svg width={width + 2 * SIDE_OVERHANG} height={TAB_BAR_HEIGHT} style={styles.drawing}>
    <Path fill={color} d={getTabPath(width)} />
  </Svg>
)

/** Returns the SVG path of the shape, from the bottom of its rising side to the bottom of its falling side. */
function getTabPath(width: number): string {
  const height = TAB_BAR_HEIGHT
  const sideWidth = SIDE_OVERHANG * 1.4
  const risingSide = `c${SIDE_OVERHANG * 0.7} 0 ${SIDE_OVERHANG * 0.5} -${height} ${sideWidth} -${height}`
  const topWidth = width + 2 * SIDE_OVERHANG - 2 * sideWidth
  const fallingSide = `c${SIDE_OVERHANG * 0.9} 0 ${SIDE_OVERHANG * 0.7} ${height} ${sideWidth} ${height}`
  return `M0 ${height}${risingSide}h${topWidth}${fallingSide}z`
}

const styles = StyleSheet.create({
  area: {marginHorizontal: 15, overflow: 'hidden', borderTopLeftRadius: 15, borderTopRightRadius: 15},
  bar: {flexDirection: 'row', height: TAB_BAR_HEIGHT},
  plate: {position: 'absolute', top: 0, start: -SIDE_OVERHANG},
  drawing: {overflow: 'visible'},
  tab: {flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 6},
  text: {fontWeight: 'bold'},
  panelTop: {height: PANEL_PADDING_TOP},
  startCorner: {borderTopStartRadius: 15},
  endCorner: {borderTopEndRadius: 15},
  lists: {flexDirection: 'row', alignItems: 'flex-start'},
})
