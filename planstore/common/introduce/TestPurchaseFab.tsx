import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {useNavigate} from '../../core/navigation'
import {protectModuleConfig} from '../../core/settings/config'

interface TestPurchaseFabProps {
  elementIdPrefix: string
  /** Distance from the bottom safe area. A page with a footer needs more than the default. */
  bottomOffset?: number | undefined
}

const entries = [
  {name: 'purchases', label: 'Purchase records', route: 'PurchaseInfos'},
  {name: 'storefront', label: 'App Store storefront', route: 'AppStoreInfo'},
] as const

/** Floating menu for testers that opens the App Store's purchase records and storefront. Never shown to users. */
export function TestPurchaseFab({elementIdPrefix, bottomOffset = 16}: TestPurchaseFabProps) {
  const {colors} = usePluginTheme()
  const {bottom} = useSafeAreaInsets()
  const go = useNavigate()
  const [isOpen, setOpen] = useState(false)
  if (!protectModuleConfig.isTest) return null
  return (
    <View style={[styles.layer, {bottom: bottom + bottomOffset}]}>
      {isOpen &&
        entries.map(({name, label, route}) => (
          <TouchableView
            key={name}
            elementId={`${elementIdPrefix}_${name}`}
            style={[styles.entry, {backgroundColor: colors.c43}]}
            onPress={() => {
              setOpen(false)
              go({route})
            }}
          >
            <AppText size={14} color={colors.c40}>
              {label}
            </AppText>
          </TouchableView>
        ))}
      <TouchableView
        elementId={`${elementIdPrefix}_toggle`}
        aria-label="Test menu"
        aria-expanded={isOpen}
        throttle={false}
        style={[styles.toggle, {backgroundColor: colors.c10}]}
        onPress={() => setOpen(!isOpen)}
      >
        <AppText size={20} color={colors.c43}>
          {isOpen ? '×' : '···'}
        </AppText>
      </TouchableView>
    </View>
  )
}

const styles = StyleSheet.create({
  layer: {position: 'absolute', end: 16, alignItems: 'flex-end', gap: 10, zIndex: 1001, pointerEvents: 'box-none'},
  entry: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 22,
    boxShadow: '0px 2px 6px #0000002E',
  },
  toggle: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    boxShadow: '0px 2px 8px #00000038',
  },
})
