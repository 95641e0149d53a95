import type { Resource } from "./resource";

export interface Place {
  resource: Resource;
  /** The values of the address by name. */
  values: Record<string, string>;
}

export interface Directory {
  resources: readonly Resource[];
  /** The resources at an address, the most specific one first. */
  at(path: string, query: URLSearchParams): Place[];
  /** The methods that a path accepts, with any query. */
  methodsOf(path: string): string[];
  /** Addresses that are defined more than once. */
  doubles: string[];
}

export function directoryOf(resources: Resource[]): Directory {
  const entries = resources
    .map((resource) => {
      const [path = "", demands] = resource.address.split("?");
      const pattern = path.replace(/[.*+?^$()[\]\\|]/g, "\\$&").replace(/\{(\w+)\}/g, "(?<$1>[^/]+)");
      // Fixed names come before placeholders, and addresses that require more query parameters come before those that require fewer.
      const rank = path.replace(/\{\w+\}/g, "\uffff");
      const demanded = [...new URLSearchParams(demands)];
      const weight = demanded.length + demanded.filter(([, value]) => !value.startsWith("{")).length / 100;
      return { resource, pattern: new RegExp(`^${pattern}$`), demands: demanded, rank, weight };
    })
    .sort((a, b) => (a.rank === b.rank ? b.weight - a.weight : a.rank < b.rank ? -1 : 1));

  const stated = resources.map(({ method, address }) => `${method} ${address.replace(/\{\w+\}/g, "{}")}`);
  return {
    resources,
    at: (path, query) =>
      entries.flatMap(({ resource, pattern, demands }) => {
        const found = pattern.exec(path);
        const isMeant =
          found && demands.every(([name, value]) => query.has(name) && (value.startsWith("{") || query.getAll(name).includes(value)));
        if (!isMeant) return [];
        const fromPath = Object.entries(found.groups ?? {}).map(([name, value]) => [name, decodeURIComponent(value)]);
        const fromQuery = demands
          .filter(([, value]) => value.startsWith("{"))
          .map(([name, value]) => [value.slice(1, -1), query.get(name)!]);
        return [{ resource, values: Object.fromEntries([...fromPath, ...fromQuery]) }];
      }),
    methodsOf: (path) => [...new Set(entries.filter(({ pattern }) => pattern.test(path)).map(({ resource }) => resource.method))],
    doubles: stated.filter((address, index) => stated.indexOf(address) !== index),
  };
}
