/** A page can't close its own window; the browser's user does. */
export const AppExitControlModule = { minimizeApp: async () => undefined, exitApp: async () => undefined }
