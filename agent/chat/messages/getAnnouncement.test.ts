import {expect, test} from 'vitest'
import type {AnswerItem} from '../conversation/entries'
import {getAnnouncement} from './getAnnouncement'

test.each<[string, {items: AnswerItem[]; announcement: string}]>([
  [
    'texts and links',
    {
      items: [
        {kind: 'text', content: 'Where to?'},
        {kind: 'link', label: 'Device settings', variant: 'common'},
      ],
      announcement: 'Where to?\nDevice settings',
    },
  ],
  [
    'the text of HTML and the suggested replies',
    {
      items: [{kind: 'html', html: '<p>Fix <b>it</b></p>', host: '', chips: [{answer: 'Another model'}]}],
      announcement: 'Fix it\nAnother model',
    },
  ],
])('announces %s', (_case, {items, announcement}) => expect(getAnnouncement(items)).toBe(announcement))
