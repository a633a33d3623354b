import type {StyleProp, ViewStyle} from 'react-native'
import {useAppleChange} from '../../common/apple/useAppleChange'
import {ThemedButton, type ThemedButtonProps} from '../../common/look/ThemedButton'

interface ManageInAppleModalProps {
  /** The order that the subscription belongs to. */
  orderNo: string
  /** The button's label. */
  children: string
  type?: ThemedButtonProps['type']
  style?: StyleProp<ViewStyle>
  onEdit?(): void
  /** Called after the change with the order that the subscription belongs to now. */
  callback(orderNo: string): unknown
}

/** Button that opens the App Store to change a subscription, and then asks whether the change is done. */
export function ManageInAppleModal({orderNo, children, type, style, onEdit, callback}: ManageInAppleModalProps) {
  const {edit, question} = useAppleChange({orderNo, callback})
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
