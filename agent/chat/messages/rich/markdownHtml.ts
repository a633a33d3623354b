import MarkdownIt from 'markdown-it'

let markdown: InstanceType<typeof MarkdownIt> | undefined

/** Markdown as HTML. Tags in it stay visible text; every line break shows, also one written as a backslash and an n. */
export function markdownHtml(text: string): string {
  // An indented line is text all the same: only code between marks is code.
  markdown ??= new MarkdownIt({breaks: true}).disable('code')
  return markdown.render(text.trim().replaceAll('\\n', '\n'))
}
