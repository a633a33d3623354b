import {render} from '@testing-library/react'
import {expect, test} from 'vitest'
import {BusinessUiIcon} from './BusinessUiIcon'
import {PlanIcon} from './PlanIcon'

// Both sets have a search icon, but its names differ in the first letter.
test.each([
  ['PlanIcon', {Icon: PlanIcon, ownName: 'icon_search', nameInOtherSet: 'Icon_search'}],
  ['BusinessUiIcon', {Icon: BusinessUiIcon, ownName: 'Icon_search', nameInOtherSet: 'icon_search'}],
])('%s renders nothing for an icon name that only the other set has', (_case, {Icon, ownName, nameInOtherSet}) => {
  expect(render(<Icon name={ownName} />).container.querySelector('path')).not.toBeNull()
  expect(render(<Icon name={nameInOtherSet} />).container.querySelector('path')).toBeNull()
})
