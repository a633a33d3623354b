import {t} from '@app/runtime/i18n/t'
import {Keyboard, View} from 'react-native'
import {formatNameWithModel} from '../../../core/formatNameWithModel'
import {parseTaskMode} from '../../../core/links/parseTaskMode'
import {CardText} from '../../common/CardText'
import type {ItemProps} from './itemProps'
import {MAX_ROWS, MoreSubjectsButton} from './MoreSubjectsButton'
import {OptionButton} from './OptionButton'
import {SceneSummary} from './SceneSummary'
import {trackAndOpenLink} from './trackAndOpenLink'

/** Groups of links, each under its question. For a scene, a summary comes first. */
export function AnswerLinks({item: {groups, scene}, answer: {queryId}, newest}: ItemProps<'linkGroups'>) {
  /** Opens a link without tracking the tap. Of these links, analytics only count those picked in the sheet. */
  function open(link: unknown) {
    Keyboard.dismiss()
    void parseTaskMode(link)
  }
  return (
    <View style={{gap: 8}}>
      {scene && (
        <SceneSummary
          {...scene}
          // A scene has at most one group, with the devices to choose from or a single link.
          hasDeviceChoice={groups.some(({links}) => links.length > 1)}
        />
      )}
      {groups.map(({question, links}, index) => (
        // The groups never change their order, so the index can be the key.
        <View key={String(index)} style={{gap: 8}}>
          {question ? <CardText>{question}</CardText> : null}
          {links.slice(0, MAX_ROWS).map((subject, at) => (
            <OptionButton
              key={String(at)}
              text={formatNameWithModel(subject)}
              disabled={!newest}
              onPress={() => open(subject.link)}
              elementId="ZUZedoz_linkJump_1d821d"
            />
          ))}
          <MoreSubjectsButton
            subjectKind="device"
            subjects={links}
            tapAction="jump"
            text={t('common_moredevice')}
            disabled={!newest}
            onPick={({link}) => trackAndOpenLink(link, queryId)}
            elementId="ZUZedoz_moreDeviceButton_416ewd"
          />
        </View>
      ))}
    </View>
  )
}
