import {defineGlyph} from '@app/ui/glyph'
import {disc, frame, line, ring} from '@app/ui/shapes'

const pale = '#C2C2C2'

export const BackArrowIcon = defineGlyph({
  size: 18,
  box: 32,
  parts: [{d: line([19, 8], [11, 16], [19, 24]), color: '#333333', stroke: 1.5}],
})

/** Icon of an empty drawer. */
export const EmptyIcon = defineGlyph({
  size: 168,
  parts: [
    {d: frame(232, 300, 560, 424, 48, 32), color: pale},
    {d: line([232, 540], [400, 540], [440, 610], [584, 610], [624, 540], [792, 540]), color: pale, stroke: 32},
  ],
})

/** Icon of crossed-out Wi-Fi waves. */
export const NoNetworkIcon = defineGlyph({
  size: 168,
  parts: [
    {d: disc(36, 512, 690), color: pale},
    ...['M400 570A158 158 0 0 1 624 570', 'M310 470A286 286 0 0 1 714 470', line([320, 750], [704, 300])].map(d => ({
      d,
      color: pale,
      stroke: 32,
    })),
  ],
})

/** Icon of a cross in a disc, for dark mode. */
export const ClearIcon = defineGlyph({
  size: 20,
  parts: [
    {d: disc(426), color: '#666666'},
    ...[line([380, 380], [644, 644]), line([644, 380], [380, 644])].map(d => ({d, color: '#222222', stroke: 72})),
  ],
})

/** Icon of a clock. */
export const CountdownIcon = defineGlyph({
  size: 18,
  parts: [
    {d: ring(400, 72), color: '#FFFFFF'},
    {d: line([512, 300], [512, 530], [650, 610]), color: '#FFFFFF', stroke: 72},
  ],
})
