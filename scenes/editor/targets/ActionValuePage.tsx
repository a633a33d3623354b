import {t} from '@app/runtime/i18n/t'
import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {translateCode} from '../../common/device/formatActionSetting'
import {getActionCode} from '../../common/device/getActionCode'
import {OptionCard} from '../../common/page/OptionCard'
import {type Option, OptionRow} from '../../common/page/OptionRow'
import {TitledPage} from '../../common/page/TitledPage'

export interface ActionValuePageProps {
  /** Title and image of what the action changes, such as an automation. */
  subject: Omit<Option<unknown>, 'value'>
  /** Name of the property to set. `values` lists its possible values. */
  setting: string
  values: readonly string[]
  /** Stored value, if there is one. */
  initialValue?: string | number | undefined
  elementId: string
  saveElementId: string
  onConfirm(value: string | number): void
}

/** Screen for choosing what an action does. The user can't confirm until a value is selected. */
export function ActionValuePage({
  subject,
  setting,
  values,
  initialValue = '',
  elementId,
  saveElementId,
  onConfirm,
}: ActionValuePageProps) {
  const [chosen, setChosen] = useState(initialValue)
  return (
    <TitledPage
      title={t('smart_scene_how_to_act')}
      confirm={{disabled: chosen === '', elementId: saveElementId, onPress: () => onConfirm(chosen)}}
    >
      <OptionCard style={styles.subject}>
        <OptionRow item={{...subject, value: undefined}} />
      </OptionCard>
      <OptionCard role="radiogroup">
        {values.map((value, index) => (
          <OptionRow
            key={value}
            item={{title: translateCode(getActionCode(setting, value)), value}}
            checked={String(chosen) === value}
            contentDivider={index < values.length - 1}
            elementId={elementId}
            onPress={setChosen}
          />
        ))}
      </OptionCard>
    </TitledPage>
  )
}

const styles = StyleSheet.create({subject: {marginBottom: 12}})
