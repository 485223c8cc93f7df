/** Modules that the build makes. */

/** What the build changes in the configuration. */
declare module 'virtual:settings' {
  const settings: Partial<import('#framework/config').Config>;
  export default settings;
}

/** Loads every source below the entry class. */
declare module 'virtual:features' {}

/** Those of one folder only. */
declare module 'virtual:features/sdk' {}

/** Each source with a namespace: the namespace, what the source exports, and what of it lies in another namespace. */
declare module 'virtual:console' {
  const rows: [namespace: string | null, exports: Record<string, unknown>, own?: Record<string, string>][];
  export default rows;
}

/** For tests: the sample world's tables by their names. */
declare module 'virtual:tables' {
  const tables: Record<string, object>;
  export default tables;
}

/** true in builds for developers */
declare const __DEBUG_BUILD__: boolean;
