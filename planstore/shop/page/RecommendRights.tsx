import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {KitIcon} from '@app/services/ui/icons/KitIcon'
import {AppImage} from '@app/ui/AppImage'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {getGoodsImage} from '../../core/goods/getGoodsImage'
import type {ShownBenefit} from './chooseBenefits'

interface RecommendRightsProps {
  rights: ShownBenefit[]
  isDark: boolean
  /** Heading above the benefits, shown only if `isDark`. */
  title?: string
  /** Whether the screen has a "No Plan" tab. If so, all benefits share one icon. */
  isNoPlanPage: boolean
  /** Background and tick color of the check mark. */
  colors: [string, string]
}

/** Short list of the benefits that a plan includes. */
export function RecommendRights({rights, isDark, title, isNoPlanPage, colors: mark}: RecommendRightsProps) {
  const {colors} = usePluginTheme()
  return (
    <View style={styles.place}>
      {isDark && Boolean(title) && (
        <AppText role="heading" size={23} color={colors.c113} style={styles.title}>
          {title}
        </AppText>
      )}
      <View style={{gap: isNoPlanPage ? 9 : 12}}>
        {rights.map(({text, icon}, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two benefits may have the same text
          <View key={index} style={styles.row}>
            {isDark ? (
              <KitIcon name="common_large_checkbox_seleted" size={15} color={mark} />
            ) : (
              <AppImage
                source={isNoPlanPage || !icon ? getGoodsImage('rightsLinearIcon') : {uri: icon}}
                size={25}
                resizeMode="contain"
              />
            )}
            <AppText size={14} color={isDark ? colors.c113 : colors.c40} style={styles.text}>
              {text}
            </AppText>
          </View>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  place: {paddingHorizontal: 24, paddingVertical: 12},
  title: {marginBottom: 16, lineHeight: 32, fontWeight: 'bold', textAlign: 'center'},
  row: {flexDirection: 'row', alignItems: 'center', gap: 8},
  text: {flexShrink: 1, lineHeight: 20},
})
