/** Where packages of the engine keep their programs for this system. */
export const hermesFolder = {linux: 'linux64-bin', darwin: 'osx-bin', win32: 'win64-bin'}[process.platform]
