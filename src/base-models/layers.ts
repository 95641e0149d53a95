import { configuration } from "@/base-models/constants/constants";

interface Layers<T> {
  bank?: T;
  market?(name: string): T | undefined;
  base?: T;
}

/** The bank's own layer comes first, then the active market's, then the base product's. */
export function layered<T>({ bank, market, base }: Layers<T>): T | undefined {
  const active = configuration.localization?.name ?? document.documentElement.dataset.market;
  return (document.documentElement.dataset.bankLayer === "off" ? undefined : bank) ?? (active ? market?.(active) : undefined) ?? base;
}
