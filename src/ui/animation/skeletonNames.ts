/** What the resources of a skeleton are called: its name and these endings. */
export const ENDINGS = { skeleton: '_ske_json', spritesheet: '_tex_json', texture: '_tex_png' };

export const resourcesOf = (skeleton: string): string[] => Object.values(ENDINGS).map((ending) => skeleton + ending);
