/** The plug-ins that are bundled, each with the module that registers its components. */
export const plugins = {
  scenes: 'scenes/app/sceneBundleEntry.ts',
  agent: 'agent/app/agentPlugin.ts',
}

/** What `measure` bundles beside them. */
export const yardsticks = {empty: 'workbench/empty/emptyPlugin.tsx'}
