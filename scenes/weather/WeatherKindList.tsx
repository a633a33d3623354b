import {isMainland} from '@app/runtime/edition/edition'
import {t} from '@app/runtime/i18n/t'
import {OptionCard} from '../common/page/OptionCard'
import {OptionRow} from '../common/page/OptionRow'
import type {WeatherRowsProps} from './RuleRows'
import {weatherNameKeys} from './weatherKinds'

/** Returns the kinds of weather to choose from. Only the mainland edition has dust (6). */
const getOfferedKinds = () => (isMainland() ? [1, 2, 3, 4, 5, 6] : [1, 2, 3, 4, 5])

export const WeatherKindList = ({draft, dispatch}: WeatherRowsProps) => (
  <OptionCard role="radiogroup">
    {getOfferedKinds().map((smartValue, index, shown) => (
      <OptionRow
        key={smartValue}
        item={{title: t(weatherNameKeys[smartValue] ?? ''), value: smartValue}}
        checked={draft.smartValue === smartValue}
        contentDivider={index < shown.length - 1}
        elementId="weatherChange_selectWeather_100001"
        onPress={() => dispatch({type: 'valueChosen', smartValue})}
      />
    ))}
  </OptionCard>
)
