import {Image, Text} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {withAlpha} from '@app/ui/withAlpha'
import {StyleSheet} from 'react-native'
import {getRemoteSourceUri} from '../../core/images'
import type {SceneInfo} from '../../core/types'

/** Badge in the upper corner of a scene's card: new, run locally by the devices, or no longer valid. */
export function SceneBadge({item, isNew}: {item: SceneInfo; isNew: boolean}) {
  const {colors} = usePluginTheme()
  if (isNew)
    return <Image source={getRemoteSourceUri('message_activity_label_new')} style={[styles.corner, styles.new]} />
  if (item.smartType !== 'auto') return null
  if (item.sceneStatus === 'local')
    return <Label text={t('device_common_lable_local')} color={colors.c80} fill={withAlpha(colors.c80, '1A')} />
  if (item.sceneStatus === 'invalid')
    return <Label text={t('home_details_home_invalid')} color={colors.c41} fill={colors.c113} />
  return null
}

const Label = ({text, color, fill}: {text: string; color: string; fill: string}) => (
  <Text size={10} color={color} style={[styles.corner, styles.label, {backgroundColor: fill}]}>
    {text}
  </Text>
)

const styles = StyleSheet.create({
  corner: {position: 'absolute', top: 0, end: 0},
  new: {width: 41, height: 18},
  label: {paddingHorizontal: 8, paddingVertical: 2, borderBottomStartRadius: 10, overflow: 'hidden'},
})
