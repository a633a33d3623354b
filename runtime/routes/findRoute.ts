import {isDefined} from '../utils/valueChecks'

export interface TemplateNode {
  /** Name of the component. */
  component?: string
  props?: {value?: unknown}[]
  children?: TemplateNode[]
  [field: string]: unknown
}

export interface DeviceTemplate {
  id?: string
  pages: {pageId: string; main?: {children?: TemplateNode[]}}[]
}

export interface MatchingRule {
  /** Rules with a higher weight are tried first. */
  weight: number
  /** "component" to match by name only. A type that contains both "component" and "param" also compares the props. */
  type: string
  input: {id: string; params?: Record<string, unknown>}
  output: {mode: string; resultType: string; option?: string}
}

export interface RouteInfo {
  resultType: string
  value: unknown
}

/** Applies the rules by weight, and returns the result of the first one that matches a component in the template. */
export function findRoute(rules: readonly MatchingRule[], template: DeviceTemplate): RouteInfo | undefined {
  for (const rule of [...rules].sort((a, b) => b.weight - a.weight))
    for (const {pageId, main} of template.pages) {
      const node = findNode(main?.children ?? [], rule)
      if (node) return {resultType: rule.output.resultType, value: getRouteValue(node, rule.output, pageId)}
    }
  return undefined
}

/** Returns the first matching node in a depth-first search. */
function findNode(nodes: readonly TemplateNode[], rule: MatchingRule): TemplateNode | undefined {
  for (const node of nodes) {
    const match = isMatch(node, rule) ? node : findNode(node.children ?? [], rule)
    if (match) return match
  }
  return undefined
}

function isMatch({component, props}: TemplateNode, {type, input}: MatchingRule): boolean {
  if (component !== input.id) return false
  if (type === 'component') return true
  if (!type.includes('component') || !type.includes('param') || !input.params || !Array.isArray(props)) return false
  const words = Object.values(input.params).flatMap(text => (typeof text === 'string' ? splitList(text) : []))
  return props.some(({value}) => {
    const text = typeof value === 'object' ? JSON.stringify(value) : undefined
    return words.some(word => word === value || text?.includes(word))
  })
}

function getRouteValue(node: TemplateNode, {mode, option = ''}: MatchingRule['output'], pageId: string): unknown {
  if (mode === 'direct') return option
  if (mode !== 'attribute') return pageId
  const values = splitList(option).map(path => path.split('.').reduce(step, node as unknown))
  return values.find(value => isDefined(value) && value !== '') || pageId
}

const step = (holder: unknown, name: string): unknown =>
  holder ? (holder as Record<string, unknown>)[name] : undefined

const splitList = (text: string): string[] =>
  text
    .split(',')
    .map(word => word.trim())
    .filter(Boolean)
