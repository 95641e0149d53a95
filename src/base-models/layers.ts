import { configuration } from "@/base-models/constants/constants";

interface Layers<T> {
  bank?: T;
  market?(name: string): T | undefined;
  base?: T;
}

/** Returns the version of the bank's own layer, else the active market's, else the base product's. */
export function layered<T>({ bank, market, base }: Layers<T>): T | undefined {
  const active = configuration.localization?.name ?? document.documentElement.dataset.market;
  return (document.documentElement.dataset.bankLayer === "off" ? undefined : bank) ?? (active ? market?.(active) : undefined) ?? base;
}
