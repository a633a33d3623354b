import {expect, test} from 'vitest'
import {findRoute, type MatchingRule, type TemplateNode} from './unusedFindRoute'

const toTemplate = (...components: TemplateNode[]) => ({pages: [{pageId: 'page1', main: {children: components}}]})

/** Creates a rule that matches a component by name, and whose route is always `route`. */
const createRule = (component: string, route: string, weight = 1): MatchingRule => ({
  weight,
  type: 'component',
  input: {id: component},
  output: {mode: 'direct', resultType: 'page', option: route},
})
/** Creates a rule that takes the route from the component, at the first of these paths that has a value. */
const createAttributeRule = (component: string, paths: string): MatchingRule => ({
  ...createRule(component, paths),
  output: {mode: 'attribute', resultType: 'page', option: paths},
})

test('uses the heaviest rule that matches a component', () => {
  const rules = [createRule('Lamp', 'light', 1), createRule('Lamp', 'heavy', 3), createRule('Door', 'heaviest', 5)]
  expect(findRoute(rules, toTemplate({component: 'Lamp'}))).toEqual({resultType: 'page', value: 'heavy'})
})

test("searches a component's children before its next sibling", () => {
  const list = {component: 'List', children: [{component: 'Lamp', name: 'in the list'}]}
  const template = toTemplate(list, {component: 'Lamp', name: 'below the list'})
  expect(findRoute([createAttributeRule('Lamp', 'name')], template)?.value).toBe('in the list')
})

// Props have no names, so only the values of the parameters are compared.
test.each([
  ['equals one of them', 'night'],
  ['is an object that contains one of them', {mode: 'night'}],
])('a rule with parameters matches a component with a prop that %s', (_case, value) => {
  const rule = {
    ...createAttributeRule('Video', 'name'),
    type: 'component_param',
    input: {id: 'Video', params: {mode: 'dusk, night'}},
  }
  const template = toTemplate(
    {component: 'Video', name: 'without props'},
    {component: 'Video', name: 'by day', props: [{value: 'day'}]},
    {component: 'Video', name: 'by night', props: [{value: 0}, {value}]},
  )
  expect(findRoute([rule], template)?.value).toBe('by night')
})

test.each([
  ['the first attribute that has a value', 'no.such.path, props.1.value, name', 'live'],
  ["the page ID if the first value is 0, which ends the search but isn't a route", 'props.0.value, name', 'page1'],
  ['the page ID if no attribute has a value', 'no.such.path', 'page1'],
])('a rule with attributes returns %s', (_case, paths, route) => {
  const template = toTemplate({component: 'Video', name: 'camera', props: [{value: 0}, {value: 'live'}]})
  expect(findRoute([createAttributeRule('Video', paths)], template)?.value).toBe(route)
})

test('a rule in any other mode returns the page ID', () => {
  const rule = {...createRule('Video', 'name'), output: {mode: 'page', resultType: 'page', option: 'name'}}
  expect(findRoute([rule], toTemplate({component: 'Video', name: 'camera'}))?.value).toBe('page1')
})
