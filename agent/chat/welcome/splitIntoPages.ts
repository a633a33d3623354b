/**
 * Splits a card's questions into pages. The last page is filled up with the first questions, so that it isn't shorter
 * than the others.
 */
export function splitIntoPages<Question>(
  questions: readonly Question[],
  size: number,
): readonly (readonly Question[])[] {
  const count = Math.ceil(questions.length / size)
  const filled = count > 1 ? [...questions, ...questions.slice(0, count * size - questions.length)] : questions
  return Array.from({length: count}, (_, page) => filled.slice(page * size, (page + 1) * size))
}
