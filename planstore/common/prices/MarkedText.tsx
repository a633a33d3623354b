import {AppText, type AppTextProps} from '@app/ui/AppText'

interface MarkedTextProps extends Omit<AppTextProps, 'children' | 'onPress'> {
  /** Translation with tags around the parts to highlight, such as "now <0>$3</0>". */
  text: string
  markColor: string
  markStyle?: AppTextProps['style']
}

const TAGGED = /<(\d+)>(.*?)<\/\1>/g

/** Text whose tagged parts have a different color or style. */
export function MarkedText({text, markColor, markStyle, ...textProps}: MarkedTextProps) {
  // The pattern has two groups, so `split` yields plain text, tag number and tagged text in turn.
  const pieces = text.split(TAGGED)
  return (
    <AppText {...textProps}>
      {pieces.map((piece, place) => {
        const isTagNumber = place % 3 === 1
        if (isTagNumber) return null
        const isTagged = place % 3 === 2
        if (!isTagged) return piece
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
