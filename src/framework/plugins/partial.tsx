import { type ComponentType, lazy, Suspense } from "react";
import { layered } from "@/framework/layers";

type Load = () => Promise<{ default: ComponentType<never> }>;

const roots = {
  base: import.meta.glob("/src/partials/**/*.tsx"),
  bank: import.meta.glob("/src/extensions/partials/**/*.tsx"),
  markets: import.meta.glob("/src/lzn/*/partials/**/*.tsx"),
} as Record<string, Record<string, Load>>;

const shown = new Map<string, ComponentType<object>>();

const loadOf = (name: string) =>
  layered({
    bank: roots.bank![`/src/extensions/partials/${name}.tsx`],
    market: (market) => roots.markets![`/src/lzn/${market}/partials/${name}.tsx`],
    base: roots.base![`/src/partials/${name}.tsx`],
  });

export const hasPartial = (name: string): boolean => !!loadOf(name);

/** A small template that a screen chooses by name, from the layer that has it. One that doesn't exist shows nothing. */
export function Partial({ name, ...values }: { name: string; [value: string]: unknown }) {
  let Template = shown.get(name);
  if (!Template) {
    const load = loadOf(name);
    if (!load) return null;
    Template = lazy(load as () => Promise<{ default: ComponentType<object> }>);
    shown.set(name, Template);
  }
  return (
    <Suspense fallback={null}>
      <Template {...values} />
    </Suspense>
  );
}
