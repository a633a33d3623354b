import {StyleSheet} from 'react-native'
import {NextArrow} from '../../common/page/NextArrow'
import {OptionRow} from '../../common/page/OptionRow'
import {getRemoteSourceUri} from '../../core/images'
import type {MenuEntry} from '../sheets/TypeMenuSheet'

interface ConditionKindItemProps {
  kind: MenuEntry
  isLast: boolean
  onPress(kind: MenuEntry): void
}

export const ConditionKindItem = ({kind, isLast, onPress}: ConditionKindItemProps) => (
  <OptionRow
    item={{...kind, icon: getRemoteSourceUri(kind.icon), value: kind}}
    contentDivider={!isLast}
    elementId={kind.elementId}
    onPress={onPress}
    style={styles.row}
  >
    <NextArrow />
  </OptionRow>
)

const styles = StyleSheet.create({row: {minHeight: 80}})
