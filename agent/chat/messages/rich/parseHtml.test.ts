import {expect, test} from 'vitest'
import {parseHtml} from './parseHtml'

const text = (content: string) => ({inlines: [content]})
const emoji = (attributes: object, ...inlines: string[]) => ({tag: 'emoji', attributes, inlines})

const fileBlock =
  '<DIV class="ai-chatRoom__file-card" data-url="/f/x?fileName=a%20b.PDF&amp;size=3"><div>inner</div></div>'
const fileElement = {
  tag: 'filecomponent',
  attributes: {type: 'pdf', filename: 'a%20b.PDF', 'data-url': '/f/x?fileName=a%20b.PDF&size=3'},
  children: [],
}

test.each<[string, {html: string; blocks: object[]}]>([
  [
    'turns file blocks into elements of their own',
    {html: `A${fileBlock}B${fileBlock}`, blocks: [text('A'), fileElement, text('B'), fileElement]},
  ],
  [
    'stops converting file blocks at the first one whose file name is malformed',
    {
      html: `<div class="ai-chatRoom__file" data-url="/x?fileName=%zz">malformed</div>${fileBlock}`,
      blocks: [
        {tag: 'div', children: [text('malformed')]},
        {tag: 'div', children: [{tag: 'div', children: [text('inner')]}]},
      ],
    },
  ],
  [
    'leaves a file block without a closing tag as it is',
    {
      html: '<div class="ai-chatRoom__file" data-url="/x?fileName=a.pdf">a<div>b</div>',
      blocks: [{tag: 'div', children: [text('a'), {tag: 'div', children: [text('b')]}]}],
    },
  ],
  [
    'recognizes an emoji sent as a character',
    {
      html: 'Hi <span class="x__emoji">🙂</span>',
      blocks: [{inlines: ['Hi ', emoji({}, '🙂')]}],
    },
  ],
  [
    'recognizes an emoji sent as an image by its class',
    {
      html: '<img class="x__emoji" src="/e.png" style="width: 24px">',
      blocks: [{inlines: [emoji({src: '/e.png', style: 'width: 24px'})]}],
    },
  ],
  [
    'recognizes an emoji sent as an image by its URL',
    {html: '<img src="/emoji/f.png">', blocks: [{inlines: [emoji({src: '/emoji/f.png'})]}]},
  ],
  [
    "doesn't take a paragraph with other elements in it for an emoji",
    {
      html: '<p class="emoji">Hi <b>you</b></p>',
      blocks: [{tag: 'p', children: [{inlines: ['Hi ', {tag: 'b', inlines: ['you']}]}]}],
    },
  ],
  [
    'drops scripts, styles and frames without splitting the line around them',
    {
      html: 'a<script>alert(1)</script><style>b</style><!-- c --> d<iframe src="x">e</iframe><svg><script>f</script></svg>',
      blocks: [{inlines: ['a', ' d']}],
    },
  ],
  [
    'accepts unclosed tags',
    {
      html: '<UL><li>one<li>two</UL',
      blocks: [
        {
          tag: 'ul',
          children: [
            {tag: 'li', children: [text('one')]},
            {tag: 'li', children: [text('two')]},
          ],
        },
      ],
    },
  ],
])('%s', (_case, {html, blocks}) => expect(parseHtml(html)).toMatchObject(blocks))

test('refuses HTML that is nested too deeply', () => {
  expect(() => parseHtml('<div>'.repeat(1000))).toThrow('nested too deeply')
})
