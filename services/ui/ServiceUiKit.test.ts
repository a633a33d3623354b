import {expect, test} from 'vitest'
import * as kit from './ServiceUiKit'

test('exports exactly its public names, including those that no plug-in uses yet', () => {
  expect(Object.keys(kit).sort().join(' ')).toBe(
    'ActionSheet BannerSwiper Button ButtonsModal Carousel Checkbox CommonProblem DaysSelectButton Header ' +
      'ImageBackground Input Modal Picker PickerChoose Popup ProgressBar ProgressCircle Provider RNWebview ' +
      'ServiceInterest SimpleModal SlidePicker Switch TimePicker Toast TouchableView Video',
  )
})
