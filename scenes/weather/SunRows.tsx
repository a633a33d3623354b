import {Picker} from '@app/kits/scene/appKit'
import {NextArrow} from '../common/page/NextArrow'
import {OptionCard} from '../common/page/OptionCard'
import {OptionRow} from '../common/page/OptionRow'
import type {WeatherRowsProps} from './RuleRows'
import {formatSunEvent, formatSunOffset, SunEvent, sunOffsets} from './sunOffsets'

/** Choice of sunrise or sunset, with an offset before or after it. */
export function SunRows({draft, dispatch}: WeatherRowsProps) {
  const choose = (event: SunEvent) => {
    const labels = sunOffsets.map(offset => formatSunOffset(event, offset))
    Picker.show({
      describe: formatSunEvent(event),
      data: labels,
      initValue: (draft.smartValue === event && formatSunOffset(event, draft.offset)) || formatSunOffset(event, 0),
      onConfirm: (_label, index) => dispatch({type: 'valueChosen', smartValue: event, offset: sunOffsets[index]}),
    })
  }
  return (
    <OptionCard role="radiogroup">
      {[SunEvent.Sunrise, SunEvent.Sunset].map(event => {
        const isChosen = draft.smartValue === event
        return (
          <OptionRow
            key={event}
            item={{
              title: formatSunEvent(event),
              subTitle: isChosen ? formatSunOffset(event, draft.offset) : undefined,
              value: event,
            }}
            checked={isChosen}
            contentDivider={event === SunEvent.Sunrise}
            elementId="weatherManager_changeSunset_100005"
            subTitleEnd={<NextArrow />}
            onPress={choose}
          />
        )
      })}
    </OptionCard>
  )
}
