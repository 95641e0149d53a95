import tables from "virtual:screens";
import { layered } from "@/base-models/layers";
import { forgetComponent } from "@/framework/component";
import type { Screen, Wrapper } from "@/framework/screen";

type Load = () => Promise<{ default: Screen }>;

export interface Registration {
  name: string;
  family: string;
  /**
   * The folder that contains it. If a bank allows the component with the folder's name, the other screens in the folder are allowed, too.
   */
  folder: string;
  /** True for the framework's own elements, which need no authorisation. */
  element: boolean;
  base?: Load;
  bank?: Load;
  markets: Record<string, Load>;
}

/** Returns the screens in a file. That of a flow contains its form, which has the file's name, and its review. */
const screensIn = (name: string, isFlow: boolean, load: () => Promise<{ default: never }>): [name: string, Load][] => {
  const own: Load = async () => {
    const { default: found } = (await load()) as { default: Screen | Wrapper<object> };
    return { default: typeof found === "function" ? await found() : found };
  };
  if (!isFlow) return [[name, own]];
  const part = (which: "form" | "review") => async () => ({ default: ((await load()).default as Record<string, Screen>)[which]! });
  return [
    [name, part("form")],
    [`review-${name}`, part("review")],
  ];
};

/** Families of the framework's own elements, to which the other layers may add theirs. */
const elements = ["api", "core", "2fa"];

/** The registered family of a name that several families have. */
const registered = new Map<string, string>();

/** The components of each family. They are listed when one of them is first needed: a home needs few, and listing all would delay it. */
const families = tables.map(([places, table]) => {
  let own: Registration[] | undefined;
  return {
    has: (family: string) => places.includes(`/${family}/`),
    read: () => (own ??= registrationsOf(places, table)),
  };
});

function registrationsOf(places: string, table: (typeof tables)[number][1]): Registration[] {
  const byPlace = new Map<string, Registration>();
  for (const place of places.split(" ")) {
    const [, root, market, path = ""] = /^(framework\/elements|extensions\/components|lzn\/(\w+)\/components|components)\/([^*]+)/.exec(
      place,
    )!;
    const parts = path.split("/");
    const own = parts.pop() || parts.at(-1)!;
    const folder = parts.at(-1)!;
    // A component has a folder of its own below that of its family. The family's name may contain a slash, e.g. `widgets/accounts`.
    const family = (parts.length > 1 ? parts.slice(0, -1) : parts).join("/");
    for (const [name, screen] of screensIn(own, place.endsWith("*"), async () => (await table())[place]!())) {
      const key = `${family}/${name}`;
      const entry = byPlace.get(key) ?? { name, family, folder, element: elements.includes(family), markets: {} };
      byPlace.set(key, entry);
      if (market) entry.markets[market] = screen;
      else if (root === "extensions/components") entry.bank = screen;
      else entry.base = screen;
    }
  }
  return [...byPlace.values()];
}

let names: Map<string, Registration[]> | undefined;

function named(name: string): Registration[] {
  if (!names) {
    names = new Map();
    for (const entry of families.flatMap(({ read }) => read())) names.set(entry.name, [...(names.get(entry.name) ?? []), entry]);
  }
  return names.get(name) ?? [];
}

/** Sets which family a name stands for if several have it. This is for the bank's own components; the app itself writes `family/name`. */
export function registerComponent(name: string, family: string): void {
  if (registered.get(name) === family) return;
  registered.set(name, family);
  forgetComponent(name);
}

/**
 * Finds a component by its name, if the active layer has it. If a family is given, only that one is searched. Otherwise the registered
 * family comes first, then the opener's, then any other.
 */
export function findComponent(name: string, family?: string, openerFamily?: string): Registration | undefined {
  if (family) {
    const own = families.filter(({ has }) => has(family)).flatMap(({ read }) => read());
    return own.find((entry) => entry.family === family && entry.name === name && layerOf(entry));
  }
  const all = named(name).filter((entry) => layerOf(entry));
  const of = (wanted?: string) => all.find((entry) => entry.family === wanted);
  return of(registered.get(name)) ?? of(openerFamily) ?? all[0];
}

export const layerOf = ({ bank, markets, base }: Registration): Load | undefined =>
  layered({ bank, market: (name) => markets[name], base });

/** Returns all components of the active layers, for code that checks or lists them. */
export const allComponents = (): Registration[] => families.flatMap(({ read }) => read()).filter((entry) => layerOf(entry));
