import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {StyleSheet} from 'react-native'
import {PlanIcon} from '../../common/look/PlanIcon'
import type {PlanIconName} from './MVItem'
import {MVSwitchItem, type MVSwitchItemProps} from './MVSwitchItem'

interface TitleButton {
  icon?: PlanIconName
  iconColor?: string
  text?: string
  onPress?(): void
  disabled?: boolean
  elementId?: string
  testID?: string
}

/** `MVSwitchItem` with a small button after the title. */
export function MVSwitchItemWithTitleButton({
  titleButton,
  ...row
}: MVSwitchItemProps & {titleButton?: TitleButton | undefined}) {
  const {c80} = usePluginTheme().colors
  if (!titleButton) return <MVSwitchItem {...row} />
  const {icon, iconColor, text, ...press} = titleButton
  const button = (
    <TouchableView {...press} aria-label={text ?? row.mainTitle} hitSlop={12} style={styles.button}>
      {icon ? (
        <PlanIcon name={icon} size={18} color={iconColor} />
      ) : (
        <AppText size={13} color={c80}>
          {text}
        </AppText>
      )}
    </TouchableView>
  )
  return <MVSwitchItem {...row} mainTitleRight={button} />
}

const styles = StyleSheet.create({button: {paddingVertical: 2, paddingHorizontal: 4}})
