import {expect, test} from 'vitest'
import {parseSizeStyle} from './parseSizeStyle'

test.each([
  ['width and height', {style: 'width: 24px; height:24px;color:red', size: {width: 24, height: 24}}],
  ['no other units or properties', {style: 'max-width: 90px; width: 50%; height', size: {}}],
  ['nothing from a missing style', {style: undefined, size: {}}],
])('parses %s', (_case, {style, size}) => expect(parseSizeStyle(style)).toEqual(size))
