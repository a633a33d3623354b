import {Text} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {SettingRow} from '../../common/page/SettingRow'
import {getRemoteSourceUri} from '../../core/images'
import type {ConditionItem} from '../../core/types'

interface ValidityScopeCardProps {
  statusConditionList?: readonly ConditionItem[]
  onPress(): void
}

/** Row that shows how many status conditions an automation has. */
export function ValidityScopeCard({statusConditionList = [], onPress}: ValidityScopeCardProps) {
  const {colors} = usePluginTheme()
  const count = statusConditionList.length
  return (
    <SettingRow
      name={t('smart_scenes_custom_settings_scope')}
      icon={getRemoteSourceUri('smart_icon_effective_scope_item')}
      elementId="custom_editScene_scope_ebd56e"
      rightIcon
      wraps
      onPress={onPress}
    >
      <Text size={14} color={colors.c41}>
        {count ? t('smart_scenes_custom_settings_scope_number', {param0: count}) : t('device_manager_none_done')}
      </Text>
    </SettingRow>
  )
}
