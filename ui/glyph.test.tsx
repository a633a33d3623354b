import {render} from '@testing-library/react'
import {expect, test} from 'vitest'
import {createIcon, defineGlyph, type GlyphColor} from './glyph'

const Tick = defineGlyph({
  size: 18,
  parts: [
    {d: 'M0 0', color: 'orange'},
    {d: 'M1 1', color: 'white'},
  ],
})

test.each<[string, {color: GlyphColor | undefined; painted: string[]}]>([
  ['without a color, each part keeps its own', {color: undefined, painted: ['orange', 'white']}],
  ['with an empty string, each part keeps its own color', {color: '', painted: ['orange', 'white']}],
  ['one color applies to every part', {color: 'red', painted: ['red', 'red']}],
  ['a list of colors applies by position', {color: ['red', 'blue'], painted: ['red', 'blue']}],
  ['a part without a color in the list keeps its own', {color: [undefined, 'blue'], painted: ['orange', 'blue']}],
])('%s', (_case, {color, painted}) => {
  const {container} = render(<Tick color={color} />)
  const parts = [...container.querySelectorAll('path')]
  expect(parts.map(part => part.getAttribute('fill'))).toEqual(painted)
})

const Icon = createIcon({tick: Tick})

test('an icon is found by its name', () => {
  const {container} = render(<Icon name="tick" />)
  expect(container.querySelector('svg')).toBeTruthy()
})

test.each([
  ['in another case', 'Tick'],
  ['of a property that every object has', 'toString'],
  ['that is missing', undefined],
])('an icon with a name %s renders nothing', (_case, name) => {
  const {container} = render(<Icon name={name} />)
  expect(container.innerHTML).toBe('')
})
