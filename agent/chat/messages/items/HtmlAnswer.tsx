import {RichText} from '../rich/RichText'
import type {ItemProps} from './itemProps'

export const HtmlAnswer = ({item: {html, host}, answer}: ItemProps<'html'>) =>
  html ? <RichText html={html} host={host} isHistory={answer.history} /> : null
