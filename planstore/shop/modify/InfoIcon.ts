import {defineGlyph} from '@app/ui/glyph'
import {disc, line, ring} from '@app/ui/shapes'

const GRAY = '#C6C6C6'

export const InfoIcon = defineGlyph({
  size: 18,
  parts: [
    {d: ring(480, 72), color: GRAY},
    {d: disc(52, 512, 312), color: GRAY},
    {d: line([440, 460], [520, 460], [520, 720]), color: GRAY, stroke: 72},
    {d: line([430, 720], [610, 720]), color: GRAY, stroke: 72},
  ],
})
