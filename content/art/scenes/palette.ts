/** Colours of the scenery. */

export const night = '#080e20';
export const ink = '#101c38';
export const dusk = '#1d3257';
export const azure = '#2f527c';
export const mist = '#7f9db0';
export const paper = '#f1dcae';
export const lamp = '#ffc873';
export const gold = '#d8b469';
export const red = '#a8402f';
export const jade = '#4d8a7e';
