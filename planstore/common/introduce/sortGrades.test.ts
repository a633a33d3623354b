import {expect, test} from 'vitest'
import {sortGrades} from './sortGrades'

test('returns grades in lower case, sorted from lowest to highest, with unknown ones first', () => {
  expect(sortGrades(['Pro', 'Basic', 'Gold', 'Entry'])).toEqual(['gold', 'entry', 'basic', 'pro'])
})
