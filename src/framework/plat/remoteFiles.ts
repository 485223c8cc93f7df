import { get } from '#engine/resources/get';
import { config } from '../config.ts';

/** A JSON file of the content root, as it is now. Fails when it cannot be had. */
export async function fetchRemote(name: string): Promise<Record<string, unknown>> {
  const reply = await get(`${config.cdnRoot}${name}?v=${Math.random()}`);
  const content = await reply.json();
  if (typeof content !== 'object' || content === null) throw new Error(`${name} holds no record`);
  return content;
}
