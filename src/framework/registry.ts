import tables from "virtual:screens";
import { layered } from "@/base-models/layers";
import { forgetComponent } from "@/framework/component";
import type { Screen, Wrapper } from "@/framework/screen";

type Load = () => Promise<{ default: Screen }>;

export interface Registration {
  name: string;
  family: string;
  /** The folder that it stands in. A bank knows the component of that name: the further steps in its folder come with it. */
  folder: string;
  /** Elements of the shell itself need no authorisation. */
  element: boolean;
  base?: Load;
  bank?: Load;
  markets: Record<string, Load>;
}

/** A flow's file holds its form, named as the file, and the review of it. */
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

/** The family that a name stands for where several have it. */
const registered = new Map<string, string>();

/** Each family's components, read when one is asked for: a home asks for few, and all of them would hold it up. */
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
    // A component has a folder of its own below its family, which may hold a slash itself.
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

/** Says which family a bank's own component means by a name that several have. The app says so with the name: `family/name`. */
export function registerComponent(name: string, family: string): void {
  if (registered.get(name) === family) return;
  registered.set(name, family);
  forgetComponent(name);
}

/** The component of a name, if the layer in force has it: of the family given or registered, else of the opener's family, else the only one there is. */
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

/** Every component by family and name, for those who check or list them. */
export const allComponents = (): Registration[] => families.flatMap(({ read }) => read()).filter((entry) => layerOf(entry));
