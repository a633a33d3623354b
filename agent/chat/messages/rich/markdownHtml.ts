import MarkdownIt from 'markdown-it'

let markdown: InstanceType<typeof MarkdownIt> | undefined

/** Markdown as HTML. Tags in it stay visible text; every line break shows, also one written as a backslash and an n. */
export function markdownHtml(text: string): string {
  markdown ??= new MarkdownIt({breaks: true})
  const lines = text.trim().replaceAll('\\n', '\n').split('\n')
  return markdown.render(lines.map(line => line.trim()).join('\n'))
}
