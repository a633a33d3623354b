import {Flex, Text} from '@app/kits/scene/appKit'
import {BottomModal} from '@app/kits/scene/BottomModal'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {StyleSheet, View} from 'react-native'
import {CheckMark} from '../../common/page/CheckMark'
import type {MatchType} from '../../core/types'

export interface MatchTypeModalProps {
  visible: boolean
  /** Whether the match type applies to the triggers or to the status conditions. */
  type: 'matchType' | 'statusMatchType'
  value: MatchType
  onPress(value: MatchType): void
  onClose(): void
}

/**
 * Translation keys of the texts for status conditions. The names of these keys are swapped: the "any" key holds the
 * text for "all", and vice versa.
 */
export const statusMatchTexts = {
  ANY: 'smart_scene_settings_satisfy_all_statuses_popup',
  ALL: 'smart_scene_settings_satisfy_any_status_popup',
} as const

const kinds = {
  matchType: {
    from: 'custom_condition_matchType',
    options: [
      {value: 'ANY', text: 'smart_custom_any_condition_meet_title', elementId: 'custom_condition_macthType_any_67a23d'},
      {
        value: 'ALL',
        text: 'smart_custom_all_conditions_meet_title',
        elementId: 'custom_condition_macthType_all_ce51f3',
      },
    ],
  },
  statusMatchType: {
    from: 'custom_statusCondition_matchType',
    options: [
      {value: 'ANY', text: statusMatchTexts.ANY, elementId: 'custom_statusCondition_matchType_any_66a23d'},
      {value: 'ALL', text: statusMatchTexts.ALL, elementId: 'custom_statusCondition_matchType_all_1e51f3'},
    ],
  },
} as const

/** Sheet for choosing whether any or all conditions must be met. */
export function MatchTypeModal({visible, type, value, onPress, onClose}: MatchTypeModalProps) {
  const {colors} = usePluginTheme()
  const {from, options} = kinds[type]
  return (
    <BottomModal visible={visible} closeIcon={false} from={from} onClose={onClose} onCancel={onClose}>
      <View role="radiogroup" style={styles.options}>
        {options.map(option => {
          const isChosen = option.value === value
          return (
            <Flex
              key={option.value}
              role="radio"
              aria-checked={isChosen}
              justify="space-between"
              elementId={option.elementId}
              onPress={() => onPress(option.value)}
              style={styles.option}
            >
              <Text color={isChosen ? colors.c10 : colors.c40} style={[styles.text, isChosen && styles.chosen]}>
                {t(option.text)}
              </Text>
              {isChosen && <CheckMark checked />}
            </Flex>
          )
        })}
      </View>
    </BottomModal>
  )
}

const styles = StyleSheet.create({
  options: {paddingTop: 15},
  option: {minHeight: 60, paddingHorizontal: 25},
  text: {flexShrink: 1},
  chosen: {fontWeight: 'bold'},
})
