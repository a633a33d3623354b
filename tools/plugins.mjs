/** The plug-ins that are bundled, each with the module that registers its components. */
export const plugins = {
  scenes: 'scenes/app/sceneBundleEntry.ts',
  agent: 'agent/app/agentPlugin.ts',
}
