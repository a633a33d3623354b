import {settings} from '@app/runtime/edition/settings'
import {toOrigin} from '@app/runtime/request/toOrigin'
import {session} from '@app/runtime/session'
import {Sheet} from '@app/ui/Sheet'
import {Linking, StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {LImage} from './LImage'
import {useLTheme} from './LProvider'
import {LText} from './LText'
import {LToast} from './LToast'
import {LTouchableView} from './LTouchableView'
import {shareBridge} from './shareBridge'
import {friendMoment, wechatIcon} from './shareImages'
import {shareTexts} from './shareTexts'

export interface LShareModalProps {
  visible?: boolean | undefined
  /** Called when the user cancels, taps outside the sheet or presses the hardware back button. */
  close?: (() => void) | undefined
  /** `c69` is the color of the circles behind the icons. */
  colors?: {c69?: string} | undefined
  texts?: typeof shareTexts | undefined
}

/** Bottom sheet for sharing the lucky wheel with WeChat friends or on Moments. */
export function LShareModal({visible = false, close, colors = {c69: '#F8F8F8'}, texts = shareTexts}: LShareModalProps) {
  const {c40, c43, c113} = useLTheme()
  const {bottom} = useSafeAreaInsets()

  async function share(send: typeof shareBridge.webchatFriends) {
    const isWeChatInstalled = await Linking.canOpenURL('weixin://')
    if (!isWeChatInstalled) {
      LToast.info(texts.missing)
      return
    }
    await send({
      title: texts.title,
      url: settings.luckyWheelPage,
      icon: `${toOrigin(session.frontResourceHost)}/common_defaultcover_square_1.png`,
    })
  }
  return (
    <Sheet visible={visible} maskClosable onClose={close} color={c43} isAtEdge radius={10}>
      <View style={styles.targets}>
        <ShareTarget
          name={texts.friends}
          color={c40}
          icon={wechatIcon}
          circleColor={colors.c69}
          onPress={() => share(shareBridge.webchatFriends)}
        />
        <ShareTarget
          name={texts.moments}
          color={c40}
          icon={friendMoment}
          circleColor={colors.c69}
          onPress={() => share(shareBridge.webchatMoments)}
        />
      </View>
      <LTouchableView
        onPress={() => close?.()}
        style={[styles.cancel, {borderTopColor: c113, paddingBottom: 14 + bottom}]}
      >
        <LText size={16} color={c40} style={styles.cancelText}>
          {texts.cancel}
        </LText>
      </LTouchableView>
    </Sheet>
  )
}

interface ShareTargetProps {
  name: string
  color: string
  icon: {uri: string}
  circleColor: string | undefined
  onPress(): void
}

function ShareTarget({name, color, icon, circleColor, onPress}: ShareTargetProps) {
  return (
    <LTouchableView aria-label={name} onPress={onPress} style={styles.target}>
      <View style={[styles.circle, {backgroundColor: circleColor}]}>
        <LImage source={icon} size={50} />
      </View>
      <LText size={11} color={color}>
        {name}
      </LText>
    </LTouchableView>
  )
}

const styles = StyleSheet.create({
  targets: {flexDirection: 'row', gap: 30, paddingVertical: 16, paddingHorizontal: 25},
  target: {alignItems: 'center', gap: 6},
  circle: {width: 50, height: 50, borderRadius: 25, overflow: 'hidden'},
  cancel: {borderTopWidth: 10, paddingTop: 16},
  cancelText: {lineHeight: 19, textAlign: 'center'},
})
