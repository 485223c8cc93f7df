/** Files with a hash in their name never change. Of the others the browser asks each time. */
export const cachingOf = (file: string): string =>
  /[\\/]assets[\\/]|-[0-9a-f]{10}\.\w+$/.test(file) ? 'max-age=31536000, immutable' : 'no-cache';
