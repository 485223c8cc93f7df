/** What tests in plain Node need of a browser. Node 20 has no `navigator`, and the drawing library looks at it when it loads. */
globalThis.navigator ??= { userAgent: '' } as Navigator;
