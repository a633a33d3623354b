import {Image} from 'react-native'

export interface EmojiImageProps {
  item: {content: string; style?: {width?: number; height?: number}}
}

/** An emoji sent as an image, shown inline. */
export const EmojiImage = ({item: {content, style}}: EmojiImageProps) => (
  <Image source={{uri: content}} style={{width: 20, height: 20, borderRadius: 5, ...style}} />
)
