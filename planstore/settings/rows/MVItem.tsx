import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {isDefined} from '@app/runtime/utils/valueChecks'
import {FastImage} from '@app/services/ui/FastImage'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import type {Throttle} from '@app/ui/Touchable'
import type {ComponentProps, ReactNode} from 'react'
import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native'
import {PlanIcon} from '../../common/look/PlanIcon'
import {getImage} from '../../core/images/getImage'

export interface MVItemProps {
  /** Whether to render the row, including its divider. */
  display?: boolean
  mainTitle?: string
  mainTitleStyle?: StyleProp<TextStyle>
  mainTitleRight?: ReactNode
  subTitle?: string
  /** Shown at the end of the title line if it is a string, otherwise before the switch or arrow. */
  extra?: ReactNode
  extraStyle?: StyleProp<ViewStyle>
  /** Icon before the title, or the name of a `PlanIcon`. */
  iconNode?: ReactNode
  /** Control shown instead of the arrow. */
  switchNode?: ReactNode
  arrow?: boolean
  noDivider?: boolean
  onPress?(): void
  throttle?: Throttle
  elementId?: string
  /** Whether the row itself ignores taps. Controls inside it still respond. */
  disabled?: boolean
  /** Whether to show the row at half opacity. It still responds to taps unless `disabled` is set, too. */
  gray?: boolean
  /** A `height` is ignored because the row grows with its text. Use `minHeight` instead. */
  style?: StyleProp<ViewStyle>
}

export type PlanIconName = ComponentProps<typeof PlanIcon>['name']

/** Row of a settings screen. */
export function MVItem({
  display = true,
  mainTitle,
  mainTitleStyle,
  mainTitleRight,
  subTitle,
  extra,
  extraStyle,
  iconNode,
  switchNode,
  arrow = true,
  noDivider = false,
  onPress,
  throttle,
  elementId,
  disabled = false,
  gray = false,
  style,
}: MVItemProps) {
  const {colors, isRTL} = usePluginTheme()
  if (!display) return null
  const hasArrow = arrow && !switchNode
  const isExtraText = typeof extra === 'string'
  const hasExtraNode = !isExtraText && isDefined(extra)
  const content = (
    <View style={gray && styles.gray}>
      <View style={styles.content}>
        <View style={styles.icon}>
          {typeof iconNode === 'string' ? <PlanIcon name={iconNode as PlanIconName} size={28} /> : iconNode}
        </View>
        <View style={styles.titleLine}>
          <View style={styles.title}>
            <AppText size={16} color={colors.c40} style={[styles.titleText, mainTitleStyle]}>
              {mainTitle}
            </AppText>
            {mainTitleRight && <View style={styles.titleRight}>{mainTitleRight}</View>}
          </View>
          {isExtraText && (
            <AppText size={14} color={colors.c41} style={styles.extra}>
              {extra}
            </AppText>
          )}
        </View>
        {hasExtraNode && (
          // React Native can't render a number directly inside a `View`.
          <View style={extraStyle}>{typeof extra === 'number' ? <AppText>{extra}</AppText> : extra}</View>
        )}
        {switchNode && <View style={styles.switch}>{switchNode}</View>}
        {hasArrow && <FastImage source={getImage('arrowRight')} style={[styles.arrow, isRTL && styles.mirrored]} />}
      </View>
      {Boolean(subTitle) && (
        <AppText size={11} color={colors.c41} style={styles.subTitle}>
          {subTitle}
        </AppText>
      )}
    </View>
  )
  return (
    <View style={[styles.row, {backgroundColor: colors.c43}, style, styles.autoHeight]}>
      {disabled ? (
        <View style={styles.press}>{content}</View>
      ) : (
        <TouchableView elementId={elementId} throttle={throttle} style={styles.press} onPress={onPress}>
          {content}
        </TouchableView>
      )}
      {!noDivider && <View style={[styles.line, {backgroundColor: colors.c54a, marginStart: iconNode ? 49 : 25}]} />}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {paddingVertical: 15, minHeight: 70},
  autoHeight: {height: 'auto'},
  press: {width: '100%', flexGrow: 1, paddingStart: 20, paddingEnd: 25},
  content: {flexDirection: 'row', alignItems: 'flex-start', gap: 10},
  gray: {opacity: 0.5},
  icon: {width: 28, minHeight: 28},
  // The extra text wraps below the title if it doesn't fit next to it.
  titleLine: {flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8},
  title: {flexDirection: 'row', alignItems: 'center', flexGrow: 1, flexShrink: 1, minHeight: 28},
  titleText: {flexShrink: 1, lineHeight: 20, fontWeight: '500'},
  titleRight: {marginStart: 6},
  extra: {lineHeight: 17},
  // Aligns the subtitle with the title: the icon's width plus the gap.
  subTitle: {marginStart: 38, marginTop: 5},
  switch: {minWidth: 44, minHeight: 28, alignItems: 'flex-end', justifyContent: 'center'},
  arrow: {width: 20, height: 20, marginTop: 4},
  mirrored: {transform: [{scaleX: -1}]},
  line: {position: 'absolute', bottom: 0, start: 0, end: 0, height: 0.5},
})
