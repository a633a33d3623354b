import {t} from '@app/runtime/i18n/t'
import {StyleSheet, View} from 'react-native'
import {formatNameWithModel} from '../../../core/formatNameWithModel'
import type {ItemProps} from './itemProps'
import {MAX_ROWS, MoreSubjectsButton} from './MoreSubjectsButton'
import {OptionButton} from './OptionButton'
import {trackAndOpenLink} from './trackAndOpenLink'

/** List of devices or homes. A tap opens the page of one. */
export function DeviceRouteList({item: {subjectKind, rows}, answer: {queryId}, newest}: ItemProps<'links'>) {
  const isDevice = subjectKind === 'device'
  return (
    <View style={styles.list}>
      {rows.slice(0, MAX_ROWS).map((row, at) => (
        <OptionButton
          key={String(at)}
          text={formatNameWithModel(row)}
          disabled={!newest}
          onPress={() => trackAndOpenLink(row.link, queryId)}
          elementId="ZUZedoz_pressDevice_dfjk8806"
        />
      ))}
      <MoreSubjectsButton
        subjectKind={subjectKind}
        subjects={rows}
        tapAction="jump"
        text={t(isDevice ? 'common_moredevice' : 'home_see_more_button_text')}
        disabled={!newest}
        onPick={({link}) => trackAndOpenLink(link, queryId)}
        elementId={isDevice ? 'ZUZedoz_moreDeviceButton_416ewd' : 'ZUZedoz_moreFamilyButton_416ewd'}
      />
    </View>
  )
}

const styles = StyleSheet.create({list: {gap: 8}})
