import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import type {ReactNode} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import {ThemedButton} from '../common/look/ThemedButton'
import {businessText} from '../core/texts/businessText'
import type {RestoreBodyProps} from './RestoreBody'

const GREEN = '#00a335'

/** `RestoreBody` in the design of the partner edition. */
export function PartnerRestoreBody({user, onRestore}: RestoreBodyProps) {
  const {colors} = usePluginTheme()
  const line = (text: string) => (
    <AppText key={text} size={14} color={colors.c40} style={styles.line}>
      {text}
    </AppText>
  )
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Card>
        {line(`${businessText('kolvetra.restore.nickname')}: ${user.name}`)}
        {line(`${businessText('kolvetra.restore.account')}: ${user.account}`)}
      </Card>
      <Card>
        <AppText size={16} color={GREEN} style={styles.line}>
          {businessText('kolvetra.tesuPlusrestore.label')}
        </AppText>
        <ThemedButton
          elementId="Vas_AppleRestore_i7ghjh"
          style={{backgroundColor: GREEN, borderColor: GREEN}}
          onPress={onRestore}
        >
          {businessText('kolvetra.page.title.Restore')}
        </ThemedButton>
      </Card>
      <Card>
        {line(`${businessText('kolvetra.common.tips')}:`)}
        {[1, 2, 3, 4].map(place => line(`${place}. ${businessText(`kolvetra.tesuPlusRestore.tips${place}`)}`))}
      </Card>
    </ScrollView>
  )
}

function Card({children}: {children: ReactNode}) {
  const {colors} = usePluginTheme()
  return <View style={[styles.card, {backgroundColor: colors.c43}]}>{children}</View>
}

const styles = StyleSheet.create({
  page: {padding: 16, gap: 12},
  card: {padding: 16, borderRadius: 12, gap: 12},
  line: {lineHeight: 21},
})
