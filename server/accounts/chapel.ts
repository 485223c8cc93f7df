/** What waits in the chapel for ready players when the server begins. */

interface Waiting {
  /** figures of captives */
  captives?: readonly string[];
  /** of table "visitEvent" */
  encounters?: readonly number[];
}

export const waiting: Readonly<Record<string, Waiting | undefined>> = {
  // one of midway's wants to hear from a higher office
  100001: { captives: ['huanggai', 'ganning', 'zhangliao'] },
  // a bargain and a box
  100002: { captives: ['caocao', 'xuchu', 'ganning', 'huanggai', 'lusu'], encounters: [303, 104] },
};
