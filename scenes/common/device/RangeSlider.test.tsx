import {initI18n} from '@app/runtime/i18n/initI18n'
import {sceneTables} from '@app/texts/scenes/tables'
import {render, screen} from '@testing-library/react'
import {test} from 'vitest'
import {RangeSlider} from './RangeSlider'

test('each end of a range has a name of its own', async () => {
  await initI18n({tables: sceneTables}, 'en')
  render(<RangeSlider label="Temperature" rule="in" value={[10, 20]} />)
  screen.getByRole('slider', {name: 'Temperature: Start'})
  screen.getByRole('slider', {name: 'Temperature: End'})
})
