/** The platform that the client runs on; the start-up handshake settles it. */
export const platform = {
  Plat: { web: 'web', android: 'android', ios: 'ios' },
  PlatType: { android: 1, ios: 2, web: 3 },
  platName: undefined as PlatName | undefined,
  platType: undefined as number | undefined,
  /** of the native shell; none in a mini game */
  version: undefined as string | undefined,
  /** the device's address; only Android shells tell it */
  macAddress: '',
  /** a page for portals that carry no notices of their own; an update only reloads it */
  isMiniWeb: false,
  /** reports go to the web crash-report client */
  isRaven: false,
};

export type PlatName = 'web' | 'android' | 'ios';

/** The client runs inside a native shell. */
export const isNative = (): boolean => platform.platName === 'android' || platform.platName === 'ios';
