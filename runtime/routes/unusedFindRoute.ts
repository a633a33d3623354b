import {isDefined} from '../utils/valueChecks'

// No plug-in uses this function yet.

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
  output: RouteOutput
}

/** Where the route comes from if a component matches. */
interface RouteOutput {
  /**
   * - 'direct': `option` is the route
   * - 'attribute': `option` lists paths in the component, such as "name,props.0.value". The first value found is the route
   * - any other mode, or if there is no such value: the route is the ID of the component's page
   */
  mode: string
  option?: string
  /** Kind of route, returned along with it. */
  resultType: string
}

export interface RouteInfo {
  resultType: string
  value: unknown
}

/** Applies the rules by weight, and returns the result of the first one that matches a component in the template. */
export function findRoute(rules: readonly MatchingRule[], template: DeviceTemplate): RouteInfo | undefined {
  const heaviestFirst = [...rules].sort((a, b) => b.weight - a.weight)
  for (const rule of heaviestFirst) {
    for (const {pageId, main} of template.pages) {
      const node = findNode(main?.children ?? [], rule)
      if (node) return {resultType: rule.output.resultType, value: getRouteValue(node, rule.output, pageId)}
    }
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
  const comparesProps = type.includes('component') && type.includes('param')
  if (!comparesProps || !input.params || !Array.isArray(props)) return false
  const expectedTexts = Object.values(input.params)
    .filter(param => typeof param === 'string')
    .flatMap(splitList)
  return props.some(({value}) => hasExpectedText(value, expectedTexts))
}

/** Whether a value equals one of the texts or, if it's an object, contains one. */
function hasExpectedText(value: unknown, expectedTexts: readonly string[]): boolean {
  if (typeof value !== 'object') return expectedTexts.some(text => text === value)
  const json = JSON.stringify(value)
  return expectedTexts.some(text => json.includes(text))
}

function getRouteValue(node: TemplateNode, {mode, option = ''}: RouteOutput, pageId: string): unknown {
  if (mode === 'direct') return option
  if (mode !== 'attribute') return pageId
  const values = splitList(option).map(path => getByPath(node, path))
  const firstValue = values.find(value => isDefined(value) && value !== '')
  // 0 and false aren't routes, although the search ends with them.
  return firstValue || pageId
}

/** Returns the value at a path such as "props.0.value". */
function getByPath(node: TemplateNode, path: string): unknown {
  let value: unknown = node
  for (const name of path.split('.')) value = value ? (value as Record<string, unknown>)[name] : undefined
  return value
}

/** Splits a comma-separated list. */
const splitList = (text: string): string[] =>
  text
    .split(',')
    .map(word => word.trim())
    .filter(Boolean)
