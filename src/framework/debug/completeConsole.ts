/** Some hosts give a console that lacks info, groups or tables: text goes to its log then, the rest nowhere. */
export function completeConsole(host: Partial<Console>): void {
  host.info ??= (...values) => host.log?.(...values);
  host.group ??= (...values) => host.log?.(...values);
  host.groupEnd ??= () => {};
  host.table ??= () => {};
}
