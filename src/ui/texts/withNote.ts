/** "Log in today (0/1)", "Ruby 2 ×3": words of letters want a space before what follows them, Chinese ones do not. */
export const withNote = (text: string, note: string): string => text + (note && /\w$/.test(text) ? ` ${note}` : note);
