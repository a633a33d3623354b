const titles: Record<string, string> = {entry: 'Lite', basic: 'Basic', plus: 'Plus', pro: 'Pro'}

/** A grade's name, which is the same in every language. */
export function gradeTitle(grade = ''): string {
  const level = grade.toLowerCase()
  return (Object.hasOwn(titles, level) && titles[level]) || level.charAt(0).toUpperCase() + level.slice(1)
}
