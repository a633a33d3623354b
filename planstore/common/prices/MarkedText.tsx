import {AppText, type AppTextProps} from '@app/ui/AppText'

interface MarkedTextProps extends Omit<AppTextProps, 'children' | 'onPress'> {
  /** Translation with tags around the parts to highlight, such as "now <0>$3</0>". */
  text: string
  markColor: string
  markStyle?: AppTextProps['style']
}

const MARKED = /<(\d+)>(.*?)<\/\1>/g

/** Text whose tagged parts have a different color or style. */
export function MarkedText({text, markColor, markStyle, ...textProps}: MarkedTextProps) {
  // The pattern has two groups, so `split` yields plain text, tag number and tagged text in turn.
  const pieces = text.split(MARKED)
  return (
    <AppText {...textProps}>
      {pieces.map((piece, place) => {
        if (place % 3 === 1) return null
        if (place % 3 === 0) return piece
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: pieces have no ID other than their position
          <AppText key={place} color={markColor} style={markStyle}>
            {piece}
          </AppText>
        )
      })}
    </AppText>
  )
}
