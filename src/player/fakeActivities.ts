/** For tests below the activities: none runs. Tests put theirs in. */
export class FakeActivities {
  readonly activityTypeDict: Record<string, object[]> = {};
  getActivity(_id: number): object | undefined {
    return undefined;
  }
  getOpenActivityByClientType(_type: string): object | undefined {
    return undefined;
  }
}
