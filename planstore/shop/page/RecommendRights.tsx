import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {KitIcon} from '@app/services/ui/icons/KitIcon'
import {AppText} from '@app/ui/AppText'
import {Picture} from '@app/ui/Picture'
import {StyleSheet, View} from 'react-native'
import {goodsPicture} from '../../core/goods/goodsPicture'
import type {ShownRight} from './chosenRights'

interface RecommendRightsProps {
  rights: ShownRight[]
  isDark: boolean
  /** Heading above the benefits, shown only if `isDark`. */
  title?: string
  /** Whether the screen has a "No Plan" tab. All benefits then share one icon. */
  isNoPlanPage: boolean
  /** Colors of the check mark: its disc and its tick. */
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
        {rights.map(({text, icon}, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two benefits may have the same text
          <View key={place} style={styles.row}>
            {isDark ? (
              <KitIcon name="common_large_checkbox_seleted" size={15} color={mark} />
            ) : (
              <Picture
                source={isNoPlanPage || !icon ? goodsPicture('rightsLinearIcon') : {uri: icon}}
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
