import {Image, Text} from '@app/kits/scene/appKit'
import type {BottomConfirmButtonProps} from '@app/kits/scene/BottomConfirmButton'
import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {OptionCard} from '../../common/page/OptionCard'
import {TitledPage} from '../../common/page/TitledPage'
import {getDeviceImage} from '../../core/images'
import type {DeviceRecord} from '../../core/types'
import {LoadStatusView} from './LoadStatusView'
import type {DeviceOptionsLoad} from './useDeviceOptions'

interface DeviceOptionsPageProps {
  title: string
  device: DeviceRecord
  load: DeviceOptionsLoad<unknown>
  /** Whether the device has nothing to choose from. */
  isEmpty: boolean
  /** Content below the message that there is nothing to choose from, such as a button for choosing another device. */
  emptyContent?: ReactNode
  /** Whether to show the loading indicator even though the data is loaded. */
  isBusy?: boolean
  confirm: BottomConfirmButtonProps
  children: ReactNode
}

/** Layout of the screens for choosing a trigger, a state or an action of one device. */
export function DeviceOptionsPage({
  title,
  device,
  load,
  isEmpty,
  emptyContent,
  isBusy = false,
  confirm,
  children,
}: DeviceOptionsPageProps) {
  const {status} = load
  const {name = '', icon} = device
  const hasOptions = status !== 'failed' && !isEmpty
  return (
    <TitledPage
      title={title}
      loading={isBusy || status === 'loading'}
      confirm={hasOptions && status === 'ready' ? confirm : undefined}
      extendsToBottom={!hasOptions}
    >
      <OptionCard style={styles.device}>
        <Image source={getDeviceImage(icon)} size={40} />
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
      </OptionCard>
      <LoadStatusView load={load} isEmpty={isEmpty}>
        {emptyContent}
      </LoadStatusView>
      {hasOptions && children}
    </TitledPage>
  )
}

const styles = StyleSheet.create({
  device: {flexDirection: 'row', alignItems: 'center', minHeight: 70, marginBottom: 12, paddingHorizontal: 15, gap: 12},
  name: {flex: 1, fontWeight: 'bold'},
})
