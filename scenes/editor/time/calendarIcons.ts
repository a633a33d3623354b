import {defineGlyph} from '@app/ui/glyph'

/** Defines a triangle icon with corners rounded by its stroke. */
const triangle = (d: string) =>
  defineGlyph({
    size: 18,
    box: 20,
    parts: [
      {d, color: '#333333'},
      {d, color: '#333333', stroke: 2},
    ],
  })

export const CalendarPrevIcon = triangle('M12.5 6L7.5 10L12.5 14Z')
export const CalendarNextIcon = triangle('M7.5 6L12.5 10L7.5 14Z')
