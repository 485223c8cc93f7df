/** @namespace embattle */
export const TYPE_MAIN_1 = 'main_1';
/** heroes of a team */
export const EMBATTLE_NUM = 5;
export const ASSIST_NUM = 16;
