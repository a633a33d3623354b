import {getPunctuation} from '@app/runtime/i18n/getPunctuation'
import {t} from '@app/runtime/i18n/t'
import {Keyboard, View} from 'react-native'
import {parseTaskMode} from '../../../core/links/parseTaskMode'
import {CardText} from '../../common/CardText'
import type {Option} from '../../conversation/entries'
import {useConversation} from '../../conversation/useChat'
import type {ItemOf, ItemProps} from './itemProps'
import {MAX_ROWS, MoreSubjectsButton} from './MoreSubjectsButton'
import {OptionButton} from './OptionButton'
import {openLink} from './openLink'

/** Groups of choices or links, each under its question. For a scene, a summary comes first. */
export function AnswerOptions({item, answer: {queryId}, newest}: ItemProps<'options'>) {
  const {choose} = useConversation()
  const {groups, tapAction, scene} = item
  const isChoice = tapAction === 'choose'
  const press = ({params = {}, url}: Option) => {
    if (isChoice) return choose(params)
    Keyboard.dismiss()
    void parseTaskMode(url)
  }
  return (
    <View style={{gap: 8}}>
      {scene && <SceneSummary scene={scene} hasChoice={(groups[0]?.options.length ?? 0) > 1} />}
      {groups.map(({content, options}, group) => (
        // The groups never change their order, so the index can be the key.
        <View key={String(group)} style={{gap: 8}}>
          {content ? <CardText>{content}</CardText> : null}
          {(isChoice ? options : options.slice(0, MAX_ROWS)).map((option, at) => (
            <OptionButton
              key={String(at)}
              text={option.text}
              disabled={!newest}
              onPress={() => press(option)}
              elementId="ZUZedoz_linkJump_1d821d"
            />
          ))}
          {!isChoice && (
            <MoreSubjectsButton
              subjectKind="device"
              subjects={options}
              tapAction="jump"
              text={t('common_moredevice')}
              disabled={!newest}
              onPick={({url}) => openLink(url, queryId)}
              elementId="ZUZedoz_moreDeviceButton_416ewd"
            />
          )}
        </View>
      ))}
    </View>
  )
}

interface SceneSummaryProps {
  scene: NonNullable<ItemOf<'options'>['scene']>
  /** Whether the user still has to choose a device for the scene. */
  hasChoice: boolean
}

function SceneSummary({scene: {canCreate, condition, deviceName}, hasChoice}: SceneSummaryProps) {
  if (!canCreate)
    return (
      <View>
        {deviceName ? <CardText bold>{deviceName}</CardText> : null}
        <CardText>{t('ai_agent_scene_device_disable')}</CardText>
      </View>
    )
  return (
    <View>
      <CardText bold>{t('ai_agent_scene_title')}</CardText>
      {condition ? <CardText>{t('ai_agent_scene_condition') + getPunctuation().blank + condition}</CardText> : null}
      {deviceName ? (
        <CardText>{t('ai_agent_scene_condition_device') + getPunctuation().blank + deviceName}</CardText>
      ) : null}
      {hasChoice && <CardText>{t('ai_agent_scene_condition_select_device')}</CardText>}
    </View>
  )
}
