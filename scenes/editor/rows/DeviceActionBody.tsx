import {Flex, Image, Text, TouchableView} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {defineGlyph} from '@app/ui/glyph'
import {disc, minus} from '@app/ui/shapes'
import {StyleSheet, View} from 'react-native'
import {getDeviceImage} from '../../core/images'
import type {DeviceAction} from '../../core/types'
import {type ActionSettingLine, formatActionSettings} from '../rules/formatActionSettings'
import {ChannelChip} from './ChannelChip'

interface DeviceActionBodyProps {
  item: DeviceAction
  /** Removes a setting. Only set in edit mode, where each setting has a delete button. */
  deleteProperty?: ((key: string, channelId?: string) => void) | undefined
}

const Minus = defineGlyph({
  size: 20,
  parts: [
    {d: disc(448), color: '#FF3366'},
    {d: minus, stroke: 90, color: '#FFFFFF'},
  ],
})

/** Content of a device action's row: the device and its settings. */
export function DeviceActionBody({item, deleteProperty}: DeviceActionBodyProps) {
  return (
    <View style={styles.body}>
      <Flex style={styles.device}>
        <Image source={getDeviceImage(item.icon)} size={35} />
        <Text style={styles.text}>{item.entityName}</Text>
      </Flex>
      {formatActionSettings(item).map(line => (
        <SettingLine key={`${line.channelId} ${line.key}`} line={line} deleteProperty={deleteProperty} />
      ))}
    </View>
  )
}

interface SettingLineProps extends Pick<DeviceActionBodyProps, 'deleteProperty'> {
  line: ActionSettingLine
}

function SettingLine({line, deleteProperty}: SettingLineProps) {
  const {colors} = usePluginTheme()
  const {key, channelId, channelName, text, image} = line
  const isOfChannel = channelId !== undefined
  return (
    <Flex align="flex-start" style={styles.line}>
      {deleteProperty && (
        <TouchableView
          aria-label={`${t('common_delete')} ${text}`}
          hitSlop={10}
          throttle={false}
          elementId={
            isOfChannel ? 'custom_channelAction_deleteProperty_2bc311' : 'custom_deviceAction_deleteProperty_2bc311'
          }
          onPress={() => deleteProperty(key, channelId)}
        >
          <Minus color={[colors.c30, colors.c107]} />
        </TouchableView>
      )}
      {image && <Image source={image} size={20} />}
      <View style={styles.text}>
        <Text size={14} color={colors.c41}>
          {text}
        </Text>
        <ChannelChip name={channelName} />
      </View>
    </Flex>
  )
}

const styles = StyleSheet.create({
  body: {flex: 1, gap: 10},
  device: {gap: 12},
  line: {gap: 8, marginStart: 47},
  text: {flexShrink: 1},
})
