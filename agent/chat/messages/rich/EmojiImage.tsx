import {Image} from 'react-native'

export interface EmojiImageProps {
  item: {content: string; style?: {width?: number; height?: number}}
}

/** An emoji that came as a picture. It stands in the line. */
export const EmojiImage = ({item: {content, style}}: EmojiImageProps) => (
  <Image source={{uri: content}} style={{width: 20, height: 20, borderRadius: 5, ...style}} />
)
