import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {KitIcon} from '@app/services/ui/icons/KitIcon'
import {AppImage} from '@app/ui/AppImage'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {getGoodsImage} from '../../core/goods/getGoodsImage'
import type {ShownBenefit} from './chooseBenefits'
import type {ShopLayout} from './displaySettings'

interface RecommendRightsProps {
  rights: ShownBenefit[]
  layout: ShopLayout
  /** Heading above the benefits, shown only in the `benefits` layout. */
  title: string
  /** Background and tick color of the check marks, which the `benefits` layout shows instead of icons. */
  checkMarkColors: [string, string]
}

/** Short list of the benefits that a plan includes. */
export function RecommendRights({rights, layout, title, checkMarkColors}: RecommendRightsProps) {
  const {colors} = usePluginTheme()
  const isDark = layout === 'benefits'
  const hasNoPlanTab = layout === 'noPlanTab'
  return (
    <View style={styles.place}>
      {isDark && Boolean(title) && (
        <AppText role="heading" size={23} color={colors.c113} style={styles.title}>
          {title}
        </AppText>
      )}
      <View style={{gap: hasNoPlanTab ? 9 : 12}}>
        {rights.map(({text, icon}, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two benefits may have the same text
          <View key={index} style={styles.row}>
            {isDark ? (
              <KitIcon name="common_large_checkbox_seleted" size={15} color={checkMarkColors} />
            ) : (
              <AppImage
                source={hasNoPlanTab || !icon ? getGoodsImage('rightsLinearIcon') : {uri: icon}}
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
