import {markdownToHtml} from './markdownToHtml'
import {RichText} from './RichText'

export const AgentMarkdown = ({content}: {content: string}) => (
  <RichText html={markdownToHtml(content)} paragraphMargin={0} />
)
