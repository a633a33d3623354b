import {Screen, Text} from '@app/kits/scene/appKit'
import {BottomConfirmButton, type BottomConfirmButtonProps} from '@app/kits/scene/BottomConfirmButton'
import type {HeaderProps} from '@app/kits/scene/Header'
import {LargeTitle} from '@app/kits/scene/LargeTitle'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import type {ReactNode} from 'react'
import {type ScrollViewProps, StyleSheet} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {useApp} from '../core/appModel'

interface TitledPageProps {
  /** Above the content; once that is scrolled, in the header. */
  title: string
  /** Under the title. */
  tip?: string
  loading?: boolean
  /** Saved and about to close: what is changed now would be lost. */
  isDone?: boolean
  /** The button at the bottom. */
  confirm?: BottomConfirmButtonProps | undefined
  /** The content grows down to the phone's edge. */
  fills?: boolean
  headerProps?: HeaderProps
  scrollViewProps?: ScrollViewProps
  children: ReactNode
}

/** A page that scrolls, on which something is chosen and, with a button, confirmed. */
export function TitledPage({
  title,
  tip,
  loading,
  isDone = false,
  confirm,
  fills,
  headerProps,
  scrollViewProps,
  children,
}: TitledPageProps) {
  const {colors, isRTL} = usePluginTheme()
  const {bottom} = useSafeAreaInsets()
  const imageFlipStyle = useApp(app => app.imageFlipStyle)
  return (
    <Screen
      isRTL={isRTL}
      loading={loading}
      headerProps={{leftTitle: title, leftImgStyle: imageFlipStyle, ...headerProps}}
      scrollViewProps={{
        ...scrollViewProps,
        pointerEvents: isDone ? 'none' : 'auto',
        contentContainerStyle: {flexGrow: 1, paddingBottom: fills ? 0 : (confirm ? 120 : 30) + bottom},
      }}
      absoluteView={confirm && <BottomConfirmButton {...confirm} />}
    >
      <LargeTitle title={title} />
      {tip ? (
        <Text size={14} color={colors.c41} style={styles.tip}>
          {tip}
        </Text>
      ) : null}
      {children}
    </Screen>
  )
}

const styles = StyleSheet.create({tip: {marginTop: -12, marginBottom: 20, marginHorizontal: 25}})
