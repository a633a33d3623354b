import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Header} from '@app/services/ui/Header'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {PageFrame} from '../common/look/PageFrame'
import {protectModuleConfig} from '../core/settings/config'
import {parseStorefront} from './parseStorefront'

/** Screen for testers, in English only, with the App Store country that the host reported at launch. */
export function AppStoreInfo() {
  const {colors} = usePluginTheme()
  const {bottom} = useSafeAreaInsets()
  return (
    <PageFrame
      background={colors.c54}
      header={<Header title="App Store storefront" />}
      scroll={{contentContainerStyle: [styles.page, {paddingBottom: 24 + bottom}]}}
    >
      <Storefront />
    </PageFrame>
  )
}

function Storefront() {
  const {colors} = usePluginTheme()
  const storefront = parseStorefront(protectModuleConfig.appStoreInfo)
  if (storefront === 'notLoaded') return <EmptyNote title="No data" text="Storefront info is not loaded yet." />
  if (storefront === 'empty')
    return <EmptyNote title="No storefront data" text="The storefront response was empty or could not be read." />
  return (
    <>
      <View style={[styles.card, {backgroundColor: colors.c43}]}>
        <AppText role="heading" size={16} color={colors.c40} style={styles.bold}>
          Current storefront
        </AppText>
        {storefront.map(({name, value}) => (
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
  )
}

function EmptyNote({title, text}: {title: string; text: string}) {
  const {colors} = usePluginTheme()
  return (
    <View style={styles.empty}>
      <AppText size={16} color={colors.c40} style={styles.bold}>
        {title}
      </AppText>
      <AppText size={14} color={colors.c41} style={styles.centered}>
        {text}
      </AppText>
    </View>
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
