import {Text, TouchableView} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AccessibilityHidden} from '@app/ui/AccessibilityHidden'
import {useNativeDriver} from '@app/ui/nativeDriver'
import {useFittingFontSize} from '@app/ui/useFittingFontSize'
import Svg, {Path} from '@app/ui/vector'
import {type ReactNode, useEffect, useState} from 'react'
import {Animated, StyleSheet, useWindowDimensions, View} from 'react-native'
import {HomeTab} from './homeTab'

interface HomeTabsProps {
  tab: HomeTab
  onChange(tab: HomeTab): void
  /** Contents of the two tabs, in tab order. */
  children: readonly [ReactNode, ReactNode]
}

const HEIGHT = 44
const tabs = [
  {tab: HomeTab.Recommended, text: 'smart_recommendation_tab', elementId: 'home_clickSubTab_zxc001'},
  {tab: HomeTab.MyScenes, text: 'smart_my_scenes_tab', elementId: 'home_clickSubTab_zxc002'},
]

/** Two lists side by side, each under its own tab. Selecting a tab slides its list in. */
export function HomeTabs({tab, onChange, children}: HomeTabsProps) {
  const {colors, isRTL} = usePluginTheme()
  const width = useWindowDimensions().width - 30
  const [tabPosition] = useState(() => new Animated.Value(tab))
  useEffect(() => {
    const slide = Animated.timing(tabPosition, {toValue: tab, duration: 300, useNativeDriver})
    slide.start()
    return () => slide.stop()
  }, [tabPosition, tab])

  const forward = isRTL ? -1 : 1
  const slideTo = (distance: number) => ({
    transform: [{translateX: tabPosition.interpolate({inputRange: [0, 1], outputRange: [0, distance]})}],
  })
  const corner = tab === HomeTab.Recommended ? styles.endCorner : styles.startCorner
  return (
    <View style={styles.area}>
      <View role="tablist" style={styles.bar}>
        <Animated.View style={[styles.plate, slideTo((forward * width) / 2)]}>
          <TabBackground width={width / 2} color={colors.c43} />
        </Animated.View>
        {tabs.map(({tab: tabIndex, text, elementId}) => (
          <TouchableView
            key={tabIndex}
            role="tab"
            aria-selected={tabIndex === tab}
            elementId={elementId}
            throttle={false}
            onPress={() => onChange(tabIndex)}
            style={styles.tab}
          >
            <TabName name={t(text)} isActive={tabIndex === tab} />
          </TouchableView>
        ))}
      </View>
      <View style={[styles.strip, corner, {backgroundColor: colors.c43}]} />
      <Animated.View style={[styles.lists, {width: 2 * width}, slideTo(-forward * width)]}>
        {children.map((list, tabIndex) => (
          <AccessibilityHidden key={tabs[tabIndex]?.text} when={tabIndex !== tab} style={{width}}>
            {list}
          </AccessibilityHidden>
        ))}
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
  <Svg width={width + 2 * SIDE_OVERHANG} height={HEIGHT} style={styles.drawing}>
    <Path
      fill={color}
      d={`M0 ${HEIGHT}c${SIDE_OVERHANG * 0.7} 0 ${SIDE_OVERHANG * 0.5} -${HEIGHT} ${SIDE_OVERHANG * 1.4} -${HEIGHT}h${width - SIDE_OVERHANG * 0.8}c${SIDE_OVERHANG * 0.9} 0 ${SIDE_OVERHANG * 0.7} ${HEIGHT} ${SIDE_OVERHANG * 1.4} ${HEIGHT}z`}
    />
  </Svg>
)

const styles = StyleSheet.create({
  area: {marginHorizontal: 15, overflow: 'hidden', borderTopLeftRadius: 15, borderTopRightRadius: 15},
  bar: {flexDirection: 'row', height: HEIGHT},
  plate: {position: 'absolute', top: 0, start: -SIDE_OVERHANG},
  drawing: {overflow: 'visible'},
  tab: {flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 6},
  text: {fontWeight: 'bold'},
  strip: {height: 15},
  startCorner: {borderTopStartRadius: 15},
  endCorner: {borderTopEndRadius: 15},
  lists: {flexDirection: 'row', alignItems: 'flex-start'},
})
