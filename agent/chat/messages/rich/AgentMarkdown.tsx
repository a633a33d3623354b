import {markdownHtml} from './markdownHtml'
import {RichText} from './RichText'

/** Renders markdown, including headings, lists and tables. */
export const AgentMarkdown = ({content}: {content: string}) => (
  <RichText html={markdownHtml(content)} paragraphMargin={0} />
)
