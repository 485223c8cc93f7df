/** The tutorial, and the names that a newcomer is offered. */
import { newcomerNames } from '../../tables/newcomerNames.ts';

export default {
  ...Object.fromEntries(newcomerNames),
};
