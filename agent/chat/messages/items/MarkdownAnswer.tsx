import {AgentMarkdown} from '../rich/AgentMarkdown'
import type {ItemProps} from './itemProps'

export const MarkdownAnswer = ({item: {content}}: ItemProps<'markdown'>) => <AgentMarkdown content={content} />
