import {defineGlyph} from '@app/ui/glyph'

/** Apple logo for payments through the App Store. */
export const IconApple = defineGlyph({
  size: 24,
  parts: [
    {
      d: 'M512 320C560 320 610 280 690 280C760 280 820 316 856 372C770 424 754 580 870 640C836 760 750 890 660 890C600 890 574 856 512 856S424 890 364 890C250 890 150 690 150 540C150 380 250 280 364 280C430 280 470 320 512 320z',
      color: '#2C2C2C',
    },
    {d: 'M520 262C510 160 590 90 684 84C690 180 616 262 520 262z', color: '#2C2C2C'},
  ],
})
