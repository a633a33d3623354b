import {t} from '@app/runtime/i18n/t'
import {onHardwareBack} from '@app/runtime/onHardwareBack'
import {useNavigation} from '@react-navigation/native'
import {useEffect, useEffectEvent, useState} from 'react'

interface Guard {
  /** There is something that leaving would lose. */
  edited: boolean
  leave(): void
  /** Closes what lies open over the page and says whether there was something: it goes before the page. */
  closeSheet?: (() => boolean) | undefined
}

/** What the header's arrow and the phone's back key do: with unsaved changes they ask first. `dialog` are props of `DialogModal`. */
export function useLeaveGuard({edited, leave, closeSheet}: Guard) {
  const navigation = useNavigation()
  const [isAsking, setAsking] = useState(false)

  function back() {
    if (closeSheet?.()) return
    if (edited) setAsking(!isAsking)
    else leave()
  }

  // Added once: a screen that lies under another would else put itself in front of it.
  const onBackKey = useEffectEvent(back)
  useEffect(() => {
    const subscription = onHardwareBack(() => {
      if (!navigation.isFocused()) return false
      onBackKey()
      return true
    })
    return () => subscription.remove()
  }, [navigation])

  // The swipe back asks nothing.
  useEffect(() => {
    navigation.setOptions({gestureEnabled: !edited})
  }, [navigation, edited])

  return {
    back,
    dialog: {
      isVisible: isAsking,
      content: t('component_common_ctrl_btn_exit_tip'),
      confirmText: t('component_common_ctrl_btn_exit'),
      onConfirm: leave,
      onCancel: () => setAsking(false),
      // It also hides by itself, on the back key.
      onAnimationEnd: (visible: boolean) => visible || setAsking(false),
    },
  }
}
