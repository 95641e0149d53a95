import tables from "virtual:screens";
import { layered } from "@/base-models/layers";
import { forgetComponent } from "@/framework/component";
import type { Screen } from "@/framework/screen";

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
  if (!isFlow) return [[name, load]];
  const part = (which: "form" | "review") => async () => ({ default: ((await load()).default as Record<string, Screen>)[which]! });
  return [
    [name, part("form")],
    [`review-${name}`, part("review")],
  ];
};

/** Families of the framework's own elements, to which the other layers may add theirs. */
const elements = ["api", "core", "2fa"];

const byPlace = new Map<string, Registration>();
const byName = new Map<string, Registration[]>();
/** The family that a name stands for where several have it. */
const registered = new Map<string, string>();

for (const [places, table] of tables)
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
      const entry = register(name, family, folder);
      if (market) entry.markets[market] = screen;
      else if (root === "extensions/components") entry.bank = screen;
      else entry.base = screen;
    }
  }

function register(name: string, family: string, folder: string): Registration {
  const key = `${family}/${name}`;
  let entry = byPlace.get(key);
  if (!entry) {
    entry = { name, family, folder, element: elements.includes(family), markets: {} };
    byPlace.set(key, entry);
    byName.set(name, [...(byName.get(name) ?? []), entry]);
  }
  return entry;
}

/** Says which family is meant by a name that several families have. */
export function registerComponent(name: string, family: string): void {
  if (registered.get(name) === family) return;
  registered.set(name, family);
  forgetComponent(name);
}

/** The component of a name, if the layer in force has it: of the family given or registered, else of the opener's family, else the only one there is. */
export function findComponent(name: string, family?: string, openerFamily?: string): Registration | undefined {
  const all = (byName.get(name) ?? []).filter((entry) => layerOf(entry));
  if (family) return all.find((entry) => entry.family === family);
  const of = (wanted?: string) => all.find((entry) => entry.family === wanted);
  return of(registered.get(name)) ?? of(openerFamily) ?? all[0];
}

export const layerOf = ({ bank, markets, base }: Registration): Load | undefined =>
  layered({ bank, market: (name) => markets[name], base });

/** Every component by family and name, for those who check or list them. */
export const allComponents = (): Registration[] => [...byPlace.values()].filter((entry) => layerOf(entry));
