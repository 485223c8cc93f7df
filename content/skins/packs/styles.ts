/** The great button, clear of the hem below it. */
export const mainButton = { width: 400, height: 92, horizontalCenter: 0, top: 0 };
