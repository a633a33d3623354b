import {AppText, type AppTextProps} from '@app/ui/AppText'

interface MarkedTextProps extends Omit<AppTextProps, 'children' | 'onPress'> {
  /** A translation that marks parts by tags, such as "now <0>$3</0>". */
  text: string
  markColor: string
  markStyle?: AppTextProps['style']
}

const MARKED = /<(\d+)>(.*?)<\/\1>/g

/** A text with parts in another colour, or another look. */
export function MarkedText({text, markColor, markStyle, ...look}: MarkedTextProps) {
  // Every third piece is a tag's number, the one behind it the marked part.
  const pieces = text.split(MARKED)
  return (
    <AppText {...look}>
      {pieces.map((piece, place) => {
        if (place % 3 === 1) return null
        if (place % 3 === 0) return piece
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: a piece is its place
          <AppText key={place} color={markColor} style={markStyle}>
            {piece}
          </AppText>
        )
      })}
    </AppText>
  )
}
