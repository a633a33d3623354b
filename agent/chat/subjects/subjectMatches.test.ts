import {expect, test} from 'vitest'
import {subjectMatches} from './subjectMatches'

const camera = {name: 'Salon ışık', detail: 'KIT-100'}

test.each([
  ['a part of the name', {searchText: 'salon', matches: true}],
  ['a part of the model', {searchText: 'kit', matches: true}],
  // In capital letters, "ı" is "I", which JavaScript lowercases to "i".
  ['a word in capital letters', {searchText: 'IŞIK', matches: true}],
  ['the name between spaces', {searchText: ' Salon ', matches: true}],
  ['another name', {searchText: 'garden', matches: false}],
])('searches for %s', (_case, {searchText, matches}) => {
  expect(subjectMatches(camera, searchText)).toBe(matches)
})
