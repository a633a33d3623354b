import {markdownHtml} from './markdownHtml'
import {RichContent} from './RichContent'
import {RichTextErrorBoundary} from './RichTextErrorBoundary'

/** A text written in markdown, with its headings, lists and tables. */
export const AgentMarkdown = ({content}: {content: string}) => (
  <RichTextErrorBoundary>
    <Markdown content={content} />
  </RichTextErrorBoundary>
)

const Markdown = ({content}: {content: string}) => <RichContent html={markdownHtml(content)} paragraphMargin={0} />
