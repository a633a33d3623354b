import MarkdownIt from 'markdown-it'

let markdown: InstanceType<typeof MarkdownIt> | undefined

/**
 * Converts markdown to HTML. HTML tags in it are shown as text, and all line breaks are kept, including those written
 * as a backslash and an n.
 */
export function markdownToHtml(text: string): string {
  // Treat indented lines as text. Only fenced blocks and inline code count as code.
  markdown ??= new MarkdownIt({breaks: true}).disable('code')
  return markdown.render(text.trim().replaceAll('\\n', '\n'))
}
