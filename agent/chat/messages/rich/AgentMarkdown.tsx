import {markdownHtml} from './markdownHtml'
import {RichText} from './RichText'

/** A text written in markdown, with its headings, lists and tables. */
export const AgentMarkdown = ({content}: {content: string}) => (
  <RichText html={markdownHtml(content)} paragraphMargin={0} />
)
