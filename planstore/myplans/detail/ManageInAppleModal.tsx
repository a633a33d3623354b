import type {StyleProp, ViewStyle} from 'react-native'
import {useAppleSubscriptionEdit} from '../../common/apple/useAppleSubscriptionEdit'
import {ThemedButton, type ThemedButtonProps} from '../../common/look/ThemedButton'

interface ManageInAppleModalProps {
  /** Order number of the subscription. */
  orderNo: string
  children: string
  type?: ThemedButtonProps['type']
  style?: StyleProp<ViewStyle>
  onEdit?(): void
  /** Called after the change with the subscription's current order number. */
  callback(orderNo: string): unknown
}

/** Button that opens the App Store to change a subscription, with a dialog that then asks whether the change is done. */
export function ManageInAppleModal({orderNo, children, type, style, onEdit, callback}: ManageInAppleModalProps) {
  const {edit, question} = useAppleSubscriptionEdit({orderNo, onChanged: callback})
  return (
    <>
      <ThemedButton
        type={type}
        elementId="ManageInApple_Button_0aaokc"
        style={style}
        onPress={() => {
          onEdit?.()
          edit()
        }}
      >
        {children}
      </ThemedButton>
      {question}
    </>
  )
}
