import {t} from '@app/runtime/i18n/t'
import {Button} from '@app/services/ui/Button'
import {Loading} from '@app/services/ui/Loading'
import {StyleSheet, View} from 'react-native'
import {PayTypeButton, type PayTypeButtonProps} from './PayTypeButton'
import type {usePayTypes} from './usePayTypes'

interface PayTypeButtonsProps extends Pick<PayTypeButtonProps, 'disabled' | 'themeMode' | 'projectType'> {
  payTypes: ReturnType<typeof usePayTypes>
  getElementId(payAppId: string): string
  onPress(payAppId: string): void
}

/** Buttons for the payment methods. If there are none, shows a loading indicator or a retry button. */
export function PayTypeButtons({payTypes, getElementId, onPress, ...buttonProps}: PayTypeButtonsProps) {
  const {data: offered = [], status, reload, isAppStoreLikely} = payTypes
  if (!offered.length)
    return (
      <View style={[styles.room, !isAppStoreLikely && styles.roomForTwo]}>
        {status === 'loading' ? (
          <Loading />
        ) : (
          <Button type="ghost" onPress={() => void reload()}>
            {t('services:common_retry')}
          </Button>
        )}
      </View>
    )
  return offered.map(payAppId => (
    <PayTypeButton
      {...buttonProps}
      key={payAppId}
      payAppId={payAppId}
      elementId={getElementId(payAppId)}
      onPress={() => onPress(payAppId)}
    />
  ))
}

const styles = StyleSheet.create({
  /** Same size as the App Store button. */
  room: {height: 44, marginBottom: 10, justifyContent: 'center'},
  /** Same size as the two usual buttons, so that these don't cover what the user is about to tap. */
  roomForTwo: {height: 98},
})
