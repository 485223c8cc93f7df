/** Tells when the client goes to the background and when it comes back. Returns the undoing. */
export function watchAppLife(change: (active: boolean) => unknown): () => void {
  const page = globalThis.document as Document | undefined; // none in tests
  const onChange = () => change(page?.visibilityState !== 'hidden');
  page?.addEventListener('visibilitychange', onChange);
  return () => page?.removeEventListener('visibilitychange', onChange);
}
