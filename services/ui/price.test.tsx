import {initI18n} from '@app/runtime/i18n/initI18n'
import {money} from '@app/services/base/money'
import {serviceTables} from '@app/texts/services/tables'
import {render} from '@testing-library/react'
import {expect, test} from 'vitest'
import {Price} from './Price'

test.each(['en', 'ar'])('renders the same text as money() in language %s', async language => {
  await initI18n({tables: serviceTables}, language)
  const {container} = render(<Price currency="US$" amount="1234.5" unit="mo" size={20} signSize={12} />)
  expect(container.textContent).toBe(money('US$', 1234.5, 'mo'))
})
