import {render} from '@testing-library/react'
import {expect, test} from 'vitest'
import {createIcon, defineGlyph, type GlyphColor, getPartColor} from './glyph'

test.each<[string, GlyphColor | undefined, string[]]>([
  ['without a color, each part keeps its own', undefined, ['own0', 'own1']],
  ['with an empty string, each part keeps its own color', '', ['own0', 'own1']],
  ['one color applies to every part', 'red', ['red', 'red']],
  ['a list of colors applies by position', ['red', 'blue'], ['red', 'blue']],
  ['a part without a color in the list keeps its own', [undefined], ['own0', 'own1']],
])('%s', (_case, color, painted) => {
  expect([0, 1].map(index => getPartColor(color, index, `own${index}`))).toEqual(painted)
})

test('an icon is found by its exact name only', () => {
  const Icon = createIcon({tick: defineGlyph({size: 18, parts: [{d: 'M0 0', color: 'red'}]})})
  const drawn = (name?: string) => render(<Icon name={name} />).container.querySelector('svg')
  expect(drawn('tick')?.getAttribute('width')).toBe('18')
  expect([drawn('Tick'), drawn('toString'), drawn()]).toEqual([null, null, null])
})
