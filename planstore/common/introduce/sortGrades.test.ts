import {expect, test} from 'vitest'
import {sortGrades} from './sortGrades'

test('sorts grades from lowest to highest, with unknown ones first', () => {
  expect(sortGrades(['Pro', 'Basic', 'Gold', 'Entry'])).toEqual(['gold', 'entry', 'basic', 'pro'])
})
