import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {ScrollView, StyleSheet, View} from 'react-native'
import {BottomBar} from '../common/look/BottomBar'
import {ThemedButton} from '../common/look/ThemedButton'
import {businessText} from '../core/texts/businessText'
import {getServiceTitle} from '../core/texts/getServiceTitle'

/** User whose purchases are restored. */
export interface SignedInUser {
  name: string
  id: string
  account: string
}

export interface RestoreBodyProps {
  user: SignedInUser
  onRestore(): void
}

/** Shows the signed-in user, notes about restoring, and the button that starts it. */
export function RestoreBody({user, onRestore}: RestoreBodyProps) {
  const {colors} = usePluginTheme()
  const rows = [
    ['me_my_profile_name', user.name],
    ['service_restore_purchase_user_id', user.id],
    ['home_details_invite_member_with_account', user.account],
  ] as const
  const notes = [
    businessText('play_vlog_album_faq_tips'),
    businessText('service_restore_purchase_tips1', {param0: getServiceTitle()}),
    ...[2, 3, 4].map(number => businessText(`service_restore_purchase_tips${number}`)),
  ]
  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        {rows.map(([label, value]) => (
          <View key={label} style={[styles.row, {borderColor: colors.c64}]}>
            <AppText size={16} color={colors.c40} style={styles.label}>
              {businessText(label)}
            </AppText>
            <AppText selectable size={16} color={colors.c41} style={styles.value}>
              {value}
            </AppText>
          </View>
        ))}
        <View style={styles.notes}>
          {notes.map(note => (
            <AppText key={note} size={11} color={colors.c41} style={styles.note}>
              {note}
            </AppText>
          ))}
        </View>
      </ScrollView>
      <BottomBar needLinear={false} style={styles.foot}>
        <ThemedButton elementId="Vas_AppleRestore_i7ghjh" onPress={onRestore}>
          {businessText('service_restore_purchase')}
        </ThemedButton>
      </BottomBar>
    </>
  )
}

const styles = StyleSheet.create({
  page: {paddingHorizontal: 20, paddingBottom: 20},
  row: {
    minHeight: 70,
    paddingVertical: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  label: {flexShrink: 0, maxWidth: '65%'},
  value: {flexShrink: 1, textAlign: 'right'},
  notes: {paddingTop: 16},
  note: {lineHeight: 17},
  foot: {paddingTop: 15},
})
