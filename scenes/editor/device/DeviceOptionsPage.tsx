import {Image, Text} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {LoadedPage, type LoadedPageProps} from '../../common/page/LoadedPage'
import {OptionCard} from '../../common/page/OptionCard'
import {getDeviceImage} from '../../core/images'
import type {DeviceRecord} from '../../core/types'
import type {DeviceOptionsLoad} from './useDeviceOptions'

interface DeviceOptionsPageProps extends Omit<LoadedPageProps, 'header' | 'placeholder'> {
  device: DeviceRecord
  load: DeviceOptionsLoad<unknown>
  /** Content below the message that there is nothing to choose from, such as a button for choosing another device. */
  emptyContent?: ReactNode
}

/** Layout of the screens for choosing a trigger, a state or an action of one device. */
export function DeviceOptionsPage({device: {name = '', icon}, emptyContent, ...page}: DeviceOptionsPageProps) {
  return (
    <LoadedPage
      {...page}
      header={
        <OptionCard style={styles.device}>
          <Image source={getDeviceImage(icon)} size={40} />
          <Text numberOfLines={2} style={styles.name}>
            {name}
          </Text>
        </OptionCard>
      }
      placeholder={{
        emptyImage: 'emptyDevice',
        emptyText: t('smart_scene_device_nothing_to_choose'),
        errorMsg: page.load.errorMsg,
        children: emptyContent,
      }}
    />
  )
}

const styles = StyleSheet.create({
  device: {flexDirection: 'row', alignItems: 'center', minHeight: 70, marginBottom: 12, paddingHorizontal: 15, gap: 12},
  name: {flex: 1, fontWeight: 'bold'},
})
