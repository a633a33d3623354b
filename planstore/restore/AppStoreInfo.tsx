import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Header} from '@app/services/ui/Header'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {PageFrame} from '../common/look/PageFrame'
import {protectModuleConfig} from '../core/settings/config'
import {parseStorefront} from './parseStorefront'

const emptyTexts = {
  notLoaded: ['No data', 'Storefront info is not loaded yet.'],
  empty: ['No storefront data', 'The storefront response was empty or could not be read.'],
} as const

/** Screen for testers, in English only, with the App Store country that the host reported at launch. */
export function AppStoreInfo() {
  const {colors} = usePluginTheme()
  const {bottom} = useSafeAreaInsets()
  const shown = parseStorefront(protectModuleConfig.appStoreInfo)
  return (
    <PageFrame
      background={colors.c54}
      header={<Header title="App Store storefront" />}
      scroll={{contentContainerStyle: [styles.page, {paddingBottom: 24 + bottom}]}}
    >
      {typeof shown === 'string' ? (
        <View style={styles.empty}>
          <AppText size={16} color={colors.c40} style={styles.bold}>
            {emptyTexts[shown][0]}
          </AppText>
          <AppText size={14} color={colors.c41} style={styles.centered}>
            {emptyTexts[shown][1]}
          </AppText>
        </View>
      ) : (
        <>
          <View style={[styles.card, {backgroundColor: colors.c43}]}>
            <AppText role="heading" size={16} color={colors.c40} style={styles.bold}>
              Current storefront
            </AppText>
            {shown.map(({name, value}) => (
              <View key={name}>
                <AppText size={12} color={colors.c41}>
                  {name}
                </AppText>
                <AppText selectable size={16} color={colors.c40}>
                  {value}
                </AppText>
              </View>
            ))}
          </View>
          <AppText size={12} color={colors.c41} style={styles.hint}>
            Long-press a value to copy.
          </AppText>
        </>
      )}
    </PageFrame>
  )
}

const styles = StyleSheet.create({
  page: {padding: 16},
  empty: {paddingTop: 120, alignItems: 'center', gap: 8},
  card: {padding: 16, borderRadius: 12, gap: 14},
  bold: {fontWeight: 'bold'},
  centered: {textAlign: 'center'},
  hint: {marginTop: 12, textAlign: 'center'},
})
