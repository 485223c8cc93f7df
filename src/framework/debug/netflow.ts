/**
 * Counts what the connection carries, by route.
 *
 * @namespace kdbg
 */
interface Flow {
  count: number;
  size: number;
}

/** The websocket client counts only while this is on. */
export let DBG_NETFLOW = false;

const routes = new Map<string, { up: Flow; down: Flow }>();

/** Starts counting from nothing, or stops. */
export function countNetflow(on: boolean): void {
  if (on) routes.clear();
  DBG_NETFLOW = on;
}

export function addSend(route: string, size: number): void {
  add(flowsOf(route).up, size);
}

export function addRecv(route: string, size: number): void {
  add(flowsOf(route).down, size);
}

/** Prints the routes, those that carried most first, below the totals. */
export function printNetflow(): void {
  const rows = [...routes]
    .map(([route, { up, down }]) => ({
      route,
      count: Math.max(up.count, down.count),
      upSize: up.size,
      downSize: down.size,
    }))
    .sort((a, b) => b.upSize + b.downSize - a.upSize - a.downSize);
  const upSize = rows.reduce((total, row) => total + row.upSize, 0);
  const downSize = rows.reduce((total, row) => total + row.downSize, 0);
  console.table([{ route: 'all', count: upSize + downSize, upSize, downSize }, ...rows]);
}

function flowsOf(route: string): { up: Flow; down: Flow } {
  let flows = routes.get(route);
  if (!flows) {
    flows = { up: { count: 0, size: 0 }, down: { count: 0, size: 0 } };
    routes.set(route, flows);
  }
  return flows;
}

function add(flow: Flow, size: number): void {
  flow.count++;
  flow.size += size;
}
