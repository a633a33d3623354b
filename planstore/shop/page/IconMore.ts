import {defineGlyph} from '@app/ui/glyph'
import {bar} from '@app/ui/shapes'

/** "More" icon: three short vertical bars side by side. */
export const IconMore = defineGlyph({
  size: 18,
  parts: [320, 512, 704].map(x => ({d: bar(x - 32, 413.664, 64, 184, 32), color: '#2C2C2C'})),
})
