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
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Card>
        <Line>{`${businessText('kolvetra.restore.nickname')}: ${user.name}`}</Line>
        <Line>{`${businessText('kolvetra.restore.account')}: ${user.account}`}</Line>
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
        <Line>{`${businessText('kolvetra.common.tips')}:`}</Line>
        {[1, 2, 3, 4].map(number => (
          <Line key={number}>{`${number}. ${businessText(`kolvetra.tesuPlusRestore.tips${number}`)}`}</Line>
        ))}
      </Card>
    </ScrollView>
  )
}

function Card({children}: {children: ReactNode}) {
  const {colors} = usePluginTheme()
  return <View style={[styles.card, {backgroundColor: colors.c43}]}>{children}</View>
}

function Line({children}: {children: string}) {
  const {colors} = usePluginTheme()
  return (
    <AppText size={14} color={colors.c40} style={styles.line}>
      {children}
    </AppText>
  )
}

const styles = StyleSheet.create({
  page: {padding: 16, gap: 12},
  card: {padding: 16, borderRadius: 12, gap: 12},
  line: {lineHeight: 21},
})
