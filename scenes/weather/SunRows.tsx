import {Picker} from '@app/kits/scene/appKit'
import {NextArrow} from '../common/page/NextArrow'
import {OptionCard} from '../common/page/OptionCard'
import {OptionRow} from '../common/page/OptionRow'
import type {WeatherRowsProps} from './RuleRows'
import {formatSunEvent, formatSunOffset, SunEvent, sunOffsets} from './sunOffsets'

/** Choice of sunrise or sunset, with an offset before or after it. */
export function SunRows({draft, dispatch}: WeatherRowsProps) {
  const formatChosenOffset = (event: SunEvent) =>
    draft.smartValue === event ? formatSunOffset(event, draft.offset) : undefined

  function choose(event: SunEvent) {
    Picker.show({
      describe: formatSunEvent(event),
      data: sunOffsets.map(offset => formatSunOffset(event, offset)),
      initValue: formatChosenOffset(event) || formatSunOffset(event, 0),
      onConfirm: (_label, index) => dispatch({type: 'valueChosen', smartValue: event, offset: sunOffsets[index]}),
    })
  }

  return (
    <OptionCard role="radiogroup">
      {[SunEvent.Sunrise, SunEvent.Sunset].map(event => (
        <OptionRow
          key={event}
          item={{title: formatSunEvent(event), subTitle: formatChosenOffset(event), value: event}}
          checked={draft.smartValue === event}
          contentDivider={event === SunEvent.Sunrise}
          elementId="weatherManager_changeSunset_100005"
          subTitleEnd={<NextArrow />}
          onPress={choose}
        />
      ))}
    </OptionCard>
  )
}
