import type { ComponentType } from "react";
import { layered } from "@/base-models/layers";
import { lazyComponent } from "@/framework/component";

type Template = ComponentType<Record<string, unknown>>;
type Files = Record<string, () => Promise<{ default: Template }>>;

const base = import.meta.glob("/src/partials/**/*.tsx") as Files;
const bank = import.meta.glob("/src/extensions/partials/**/*.tsx") as Files;
const markets = import.meta.glob("/src/lzn/*/partials/**/*.tsx") as Files;

const fileOf = (name: string) =>
  layered({
    bank: bank[`/src/extensions/partials/${name}.tsx`],
    market: (market) => markets[`/src/lzn/${market}/partials/${name}.tsx`],
    base: base[`/src/partials/${name}.tsx`],
  });

export const hasPartial = (name: string): boolean => !!fileOf(name);

const templates = new Map<string, Template>();

/** Returns a template that is loaded when it's first shown, and again after a failure. Undefined if no layer has it. */
function templateOf(name: string): Template | undefined {
  const load = fileOf(name);
  if (load && !templates.has(name)) {
    const read = () =>
      load().catch((error) => {
        templates.delete(name);
        throw error;
      });
    templates.set(name, lazyComponent(read));
  }
  return templates.get(name);
}

/** Shows a small template by its name, in the active layer's version. Shows nothing if there is none. */
export function Partial({ name, ...values }: { name: string; [value: string]: unknown }) {
  const Template = templateOf(name);
  return Template && <Template key={name} {...values} />;
}
