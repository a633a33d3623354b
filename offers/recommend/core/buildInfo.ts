/** Name, version and build of the plug-in. Analytics expects the misspelled `timestap`. */
export const buildInfo = {name: 'addservice-recommend-cn', version: '10.0.0.7', timestap: '061107'}
