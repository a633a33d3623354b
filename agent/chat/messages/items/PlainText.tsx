import {CardText} from '../../common/CardText'
import type {ItemProps} from './itemProps'

export const PlainText = ({item: {content}}: ItemProps<'text'>) => <CardText>{content}</CardText>
