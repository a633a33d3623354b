export type Glyph = {
  /** Matches the names of the files that show this symbol. */
  pattern: RegExp
  /** SVG elements on a 100 × 100 canvas. Lines take the icon's color, and shapes with `filled` are filled with it. */
  lines: string
  /** Usual color of the icon. Larger images with this symbol also take their background from it. */
  tone: string
}

/** Attributes that fill a shape with the icon's color, instead of drawing its outline. */
const filled = 'fill="currentColor" stroke="none"'

const path = (d: string) => `<path d="${d}"/>`
const dot = (x: number, y: number, r = 5) => `<circle ${filled} cx="${x}" cy="${y}" r="${r}"/>`
const ring = (r: number, x = 50, y = 50) => `<circle cx="${x}" cy="${y}" r="${r}"/>`
const box = (x: number, y: number, width: number, height: number, round = 8) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${round}"/>`

/** Draws a disc with lines cut out, so that they stay visible when an app tints the whole image. */
const disc = (id: string, d: string) =>
  `<mask id="${id}"><rect width="100" height="100" fill="#fff"/><path stroke="#000" stroke-width="9" d="${d}"/></mask>` +
  `<circle ${filled} cx="50" cy="50" r="46" mask="url(#${id})"/>`

const GRAY = '#8F8F8F'
const house = 'M16 48 50 18 84 48M26 41V82H74V41'
const shield = 'M50 12 82 24V48C82 68 68 82 50 88 32 82 18 68 18 48V24Z'
const bulb = 'M41 72V65A26 26 0 1 1 59 65V72ZM42 84H58'
const thumb = path('M34 84V46L48 14 60 20 57 42H86L78 84ZM18 46V84')
const thumbDown = `<g transform="rotate(180 50 50)">${thumb}</g>`
const cloud = 'M30 70A15 15 0 0 1 31 40 20 20 0 0 1 69 37 17 17 0 0 1 71 70Z'

/** Gives lines a fixed color instead of the icon's, so that it's the same in light and dark mode. */
const colorize = (color: string, lines: string) => `<g color="${color}">${lines}</g>`
const microphone =
  'M50 18A11 11 0 0 0 39 29V48A11 11 0 0 0 61 48V29A11 11 0 0 0 50 18ZM28 46A22 22 0 0 0 72 46M50 68V82M38 82H62'

/** Symbols by file name. The first match wins, so specific patterns come before general ones. */
const glyphs: Glyph[] = [
  // UI controls
  {pattern: /useful_h$/, lines: thumb, tone: '#F18D00'},
  {pattern: /useful/, lines: thumb, tone: GRAY},
  {pattern: /useless_h$/, lines: thumbDown, tone: '#F18D00'},
  {pattern: /useless/, lines: thumbDown, tone: GRAY},
  {pattern: /lreplay|bigmode_refresh/, lines: path('M77 32A34 34 0 1 0 84 52M80 14V34H60'), tone: '#FFFFFF'},
  {pattern: /big_play/, lines: `<path ${filled} d="M34 24V76L78 50Z"/>`, tone: '#FFFFFF'},
  {pattern: /btn_play_center/, lines: `${ring(44)}${path('M40 30V70L74 50Z')}`, tone: '#FFFFFF'},
  {pattern: /btn_click|thinking/, lines: `${ring(36)}${ring(20)}${dot(50, 50, 8)}`, tone: '#4F78FF'},
  {
    pattern: /custom_selected|checkbox_small_n|noselet|checkbox_circle|circle$|check(box|n)$/i,
    lines: ring(40),
    tone: GRAY,
  },
  {
    pattern: /selet|selected|successful|_ok$|smart_icon_checkbox|checks$/i,
    lines: disc('tick', 'M30 51 45 66 71 37'),
    tone: '#F18D00',
  },
  {
    pattern: /cancel_speak_red|btn_voice_cancel/,
    lines: colorize('#E5484D', disc('cross', 'M34 34 66 66M66 34 34 66')),
    tone: GRAY,
  },
  {
    pattern: /btn_(switch|input)_send/,
    lines: colorize('#4F78FF', disc('send', 'M50 72V30M32 46 50 28 68 46')),
    tone: GRAY,
  },
  {pattern: /btn_voice_in/, lines: colorize('#8A7BD8', disc('microphone', microphone)), tone: GRAY},
  {pattern: /btn_switch_speak/, lines: path(microphone), tone: '#5B6B80'},
  {
    pattern: /keyboard/,
    lines: `${box(12, 26, 76, 48)}${path('M28 42H30M44 42H46M58 42H60M72 42H74M36 58H64')}`,
    tone: '#5B6B80',
  },
  {pattern: /fail|_full$/i, lines: `${ring(40)}${path('M50 28V54')}${dot(50, 70)}`, tone: '#E5484D'},
  {pattern: /back$|navback|arrow_left/i, lines: path('M60 20 30 50 60 80'), tone: GRAY},
  // Most arrows are named after what a tap does, so "unfold" points down. The arrow of the condition list is named after
  // the list's state, so there "fold" points down.
  {
    pattern: /condition_btn_fold|(?<!condition_btn_)unfold|unflod|shouqi|dropdown|down(icon)?$/i,
    lines: path('M22 38 50 66 78 38'),
    tone: GRAY,
  },
  {pattern: /fold|flod|packup|up(icon)?$/i, lines: path('M22 62 50 34 78 62'), tone: GRAY},
  {pattern: /arrow|arror|next|righticon/i, lines: path('M40 22 68 50 40 78'), tone: GRAY},
  {pattern: /cancel|close(?!_|d)|cross/i, lines: path('M26 26 74 74M74 26 26 74'), tone: GRAY},
  {
    pattern: /delete_icon|minus/i,
    lines: disc('minus', 'M28 50H72'),
    tone: '#E5484D',
  },
  {
    pattern: /add_icon/i,
    lines: disc('plus', 'M28 50H72M50 28V72'),
    tone: '#34A66F',
  },
  {pattern: /(popover|listicon)_empty/i, lines: disc('clear', 'M38 38 62 62M62 38 38 62'), tone: '#C2C2C2'},
  {
    pattern: /btn_delete/,
    // The trash can is white instead of cut out, because the button is also shown on a red background.
    lines: `<rect ${filled} width="100" height="100" rx="25"/><path stroke="#fff" d="M30 38H70M42 38V29H58V38M35 38 38 72H62L65 38"/>`,
    tone: '#FF4F4F',
  },
  {
    pattern: /(?<!search_)empty$|delete|trash/i,
    lines: path('M20 28H80M38 28V16H62V28M28 28 33 84H67L72 28M43 42V70M57 42V70'),
    tone: GRAY,
  },
  {pattern: /sort/i, lines: path('M20 32H80M20 50H80M20 68H80'), tone: GRAY},
  {pattern: /save/i, lines: path('M20 52 42 74 82 30'), tone: GRAY},
  {pattern: /edit(?!_add)|rename/i, lines: path('M22 78 26 60 66 20 80 34 40 74ZM56 30 70 44'), tone: GRAY},
  {pattern: /add(?!action|_manu)|plus/i, lines: path('M50 20V80M20 50H80'), tone: GRAY},
  {
    pattern: /doubt|help|question|tip/i,
    lines: `${ring(38)}${path('M39 41A11 11 0 1 1 52 53Q50 55 50 60')}${dot(50, 71)}`,
    tone: GRAY,
  },
  {pattern: /dianka/, lines: `${box(12, 26, 76, 50)}${path('M12 44H88M26 61H44')}`, tone: '#F18D00'},
  {
    pattern: /jieshaoye/,
    lines: path('M50 30Q34 18 14 22V74Q34 70 50 82 66 70 86 74V22Q66 18 50 30ZM50 30V82'),
    tone: '#5B6B80',
  },
  {
    pattern: /nowifi/i,
    lines: `${path('M18 42Q50 14 82 42M31 56Q50 40 69 56M22 82 78 22')}${dot(50, 72, 6)}`,
    tone: '#9AA3AE',
  },
  {pattern: /search/i, lines: `${ring(25, 43, 43)}${path('M62 62 82 82')}`, tone: GRAY},
  {pattern: /transfer/i, lines: path('M18 38H82L66 22M82 62H18L34 78'), tone: '#3C7CE1'},
  {
    pattern: /cursor/i,
    lines: `<circle cx="50" cy="50" r="36" fill="#fff" stroke="#C9CED6" stroke-width="3"/>`,
    tone: GRAY,
  },

  // The weather
  {
    pattern: /sunr|suns(e|h)|sunset/i,
    lines: path('M14 72H86M28 72A22 22 0 0 1 72 72M50 22V36M20 40 29 48M80 40 71 48M30 86H70'),
    tone: '#F2A33A',
  },
  {
    pattern: /temper|thermo|wendu/i,
    lines: `${path('M40 56V24A10 10 0 0 1 60 24V56A18 18 0 1 1 40 56ZM50 36V66')}${dot(50, 70, 7)}`,
    tone: '#E5695E',
  },
  {
    pattern: /humid|wet|shidu|shuijin/i,
    lines: path('M50 14C64 34 74 46 74 60A24 24 0 0 1 26 60C26 46 36 34 50 14ZM40 62A11 11 0 0 0 50 72'),
    tone: '#3C9BE1',
  },
  {
    pattern: /wind|speed/i,
    lines: path('M14 40H58A12 12 0 1 0 46 26M14 56H74A12 12 0 1 1 62 72M14 72H44'),
    tone: '#4BA7B5',
  },
  {pattern: /rain|snow|mist/i, lines: path(`${cloud}M36 80 32 88M52 80 48 88M68 80 64 88`), tone: '#5B8DD9'},
  {pattern: /weather|cloud/i, lines: path(cloud), tone: '#5B8DD9'},

  // What devices detect
  {
    pattern: /pet|animal/i,
    lines: `${path('M32 72A18 16 0 0 1 68 72Q60 84 50 78 40 84 32 72Z')}${dot(24, 50, 7)}${dot(40, 32, 7)}${dot(60, 32, 7)}${dot(76, 50, 7)}`,
    tone: '#9B7653',
  },
  {
    pattern: /vehicle|_car$/i,
    lines: `${path('M14 66V52L26 30H74L86 52V66ZM18 50H82')}${dot(30, 72, 9)}${dot(70, 72, 9)}`,
    tone: '#3C7CE1',
  },
  {pattern: /package/i, lines: path('M50 12 84 30V70L50 88 16 70V30ZM16 30 50 48 84 30M50 48V88'), tone: '#9B7653'},
  {pattern: /cry/i, lines: `${ring(36)}${path('M36 66Q50 54 64 66')}${dot(38, 42)}${dot(62, 42)}`, tone: '#F2A33A'},
  {
    pattern: /yanwu|ranqi|smoke|gas/i,
    lines: path('M50 12C66 34 76 44 74 62A24 24 0 0 1 26 62C26 50 36 48 38 34 46 40 50 28 50 12Z'),
    tone: '#E5484D',
  },

  // Scene actions, modes and devices
  {
    pattern: /siren|alarm|baojing/i,
    lines: path('M28 74V52A22 22 0 0 1 72 52V74M16 82H84M50 12V20M18 24 24 30M82 24 76 30'),
    tone: '#E5484D',
  },
  {
    pattern: /disarm|chefang|unlock/i,
    lines: `${box(24, 46, 52, 38)}${path('M36 46V32A14 14 0 0 1 62 26')}${dot(50, 65, 6)}`,
    tone: '#F2A33A',
  },
  {pattern: /arm|bufang|secur|guard|fang/i, lines: path(`${shield}M35 50 46 61 66 40`), tone: '#34A66F'},
  {pattern: /away|lijia|leave/i, lines: path('M54 82H24V42L48 20 72 42M60 64H88M76 52 88 64 76 76'), tone: '#3C7CE1'},
  {
    pattern: /night|sleep|shuijiao|moon/i,
    lines: path('M62 82A34 34 0 1 1 52 16 27 27 0 0 0 80 66 34 34 0 0 1 62 82Z'),
    tone: '#5C5FD6',
  },
  {pattern: /spotlight|light|bulb|deng|lamp/i, lines: path(bulb), tone: '#F2A33A'},
  {pattern: /music/i, lines: `${path('M38 72V24L76 16V64')}${ring(10, 28, 72)}${ring(10, 66, 64)}`, tone: '#C65BD0'},
  {pattern: /movie|yingyin|tv/i, lines: `${box(14, 22, 72, 48)}${path('M34 84H66M44 36V56L60 46Z')}`, tone: '#C6527A'},
  {
    pattern: /relax|xiuxian/i,
    lines: path('M20 40H68V60A20 20 0 0 1 48 80H40A20 20 0 0 1 20 60ZM68 46H76A9 9 0 0 1 76 64H67M36 16V28M52 16V28'),
    tone: '#9B7653',
  },
  {
    pattern: /run$|people|person|human|pir|motion|renxing|intrusion/i,
    lines: `${ring(11, 50, 24)}${path('M50 42V62L36 84M50 62 64 84M30 54 50 44 70 54')}`,
    tone: '#3C9BE1',
  },
  {pattern: /trip|qiye/i, lines: `${box(16, 34, 68, 46)}${path('M38 34V20H62V34M16 54H84')}`, tone: '#9B7653'},
  {
    pattern: /visitor|huike|share|homemember/i,
    lines: `${ring(13, 38, 34)}${path('M14 80V74A18 18 0 0 1 32 56H44A18 18 0 0 1 62 74V80M62 22A13 13 0 0 1 62 46M74 58A18 18 0 0 1 86 74V80')}`,
    tone: '#4BA7B5',
  },
  {
    pattern: /mute|disturb|wurao/i,
    lines: path('M26 70H74L66 58V42A16 16 0 0 0 34 42V58ZM44 80A7 7 0 0 0 56 80M20 16 80 86'),
    tone: '#8A7BD8',
  },
  {
    pattern: /notif|message|bell|ring|remind/i,
    lines: path('M26 70H74L66 58V42A16 16 0 0 0 34 42V58ZM44 80A7 7 0 0 0 56 80M50 14V24'),
    tone: '#F18D00',
  },
  {pattern: /yinsi|privacy/i, lines: `${path('M12 50Q50 12 88 50 50 88 12 50Z')}${ring(12)}`, tone: '#5C5FD6'},
  {
    pattern: /robot|sweep|clean|recharg|huichong/i,
    lines: `${ring(36)}${path('M26 36Q50 52 74 36')}${dot(50, 62, 7)}`,
    tone: '#4BA7B5',
  },
  {pattern: /door/i, lines: `${path('M24 84V16H66V84M14 84H86M66 24H78V84')}${dot(56, 52)}`, tone: '#9B7653'},
  {
    pattern: /curtain|blind|window/i,
    lines: path('M14 18H86M22 18V82H40Q42 50 50 18M78 18V82H60Q58 50 50 18'),
    tone: '#C6527A',
  },
  {
    pattern: /(?<!c)lock/i,
    lines: `${box(24, 46, 52, 38)}${path('M34 46V32A16 16 0 0 1 66 32V46')}${dot(50, 65, 6)}`,
    tone: '#34A66F',
  },
  {
    pattern: /gateway|router|hub/i,
    lines: `${box(14, 54, 72, 26)}${path('M30 54V30M70 54V30M40 22A15 15 0 0 1 60 22')}${dot(30, 67)}${dot(46, 67)}`,
    tone: '#3C7CE1',
  },
  {
    pattern: /recorder|nvr/i,
    lines: `${box(12, 30, 76, 40)}${path('M12 54H88')}${dot(26, 42)}${dot(74, 62, 4)}`,
    tone: '#5B6B80',
  },
  {pattern: /socket|plug/i, lines: `${box(18, 18, 64, 64, 16)}${dot(38, 50, 6)}${dot(62, 50, 6)}`, tone: '#34A66F'},
  {
    pattern: /location|address|map/i,
    lines: `${path('M50 88C32 66 22 54 22 40A28 28 0 0 1 78 40C78 54 68 66 50 88Z')}${ring(9, 50, 40)}`,
    tone: '#E5695E',
  },
  {
    pattern: /calendar|period|schedule|day/i,
    lines: path('M18 26H82V82H18ZM18 44H82M34 16V32M66 16V32M34 62 44 71 64 54'),
    tone: '#3C7CE1',
  },
  {
    pattern: /time|clock|qichuang|wait|loading|delay|yanshi/i,
    lines: `${ring(36)}${path('M50 28V52L66 62')}`,
    tone: '#3C7CE1',
  },
  {pattern: /play|run/i, lines: `${ring(38)}${path('M42 34V66L68 50Z')}`, tone: '#F18D00'},
  {pattern: /video|record/i, lines: `${box(12, 28, 52, 44)}${path('M64 46 88 32V68L64 54Z')}`, tone: '#E5695E'},
  {
    pattern: /camera|ipc/i,
    lines: `${ring(27, 50, 40)}${ring(9, 50, 40)}${path('M50 67V82M30 84H70')}`,
    tone: '#3C7CE1',
  },
  {pattern: /home|house|huijia/i, lines: path(house), tone: '#34A66F'},
  {
    pattern: /siri|voice|audio|speech|mic/i,
    lines: path('M18 42V58M34 28V72M50 16V84M66 32V68M82 42V58'),
    tone: '#8A7BD8',
  },
  {
    pattern: /link/i,
    lines: path('M42 58 58 42M48 30 58 20A17 17 0 0 1 82 44L70 54M52 70 42 80A17 17 0 0 1 18 56L30 46'),
    tone: GRAY,
  },
  {pattern: /click|manual|tap/i, lines: `${ring(36)}${ring(20)}${dot(50, 50, 8)}`, tone: '#F18D00'},
  {pattern: /auto|enable|scope/i, lines: path('M56 10 24 56H48L42 90 76 42H52Z'), tone: '#F18D00'},
  {pattern: /disable/i, lines: `${ring(36)}${path('M26 26 74 74')}`, tone: GRAY},
  {pattern: /power|switch|_on$|_off$/i, lines: path('M50 14V48M30 26A34 34 0 1 0 70 26'), tone: '#34A66F'},
  {
    pattern: /setting|gear/i,
    lines: `${ring(13)}${ring(28)}${path('M50 12V22M50 78V88M12 50H22M78 50H88M23 23 30 30M70 70 77 77M77 23 70 30M30 70 23 77')}`,
    tone: GRAY,
  },
  {pattern: /device/i, lines: `${box(20, 14, 60, 72, 12)}${path('M42 74H58')}`, tone: '#5B6B80'},
  {pattern: /smart|scene/i, lines: path('M50 12 59 41 88 50 59 59 50 88 41 59 12 50 41 41Z'), tone: '#F18D00'},
  {pattern: /./, lines: `${ring(34)}${dot(50, 50, 9)}`, tone: GRAY},
]

export const getGlyph = (name: string): Glyph => glyphs.find(({pattern}) => pattern.test(name)) as Glyph
