import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import { layered } from "@/framework/layers";
import type { ScreenName } from "@/framework/screen";
import type { Transaction } from "./model";

const gather = (files: Record<string, Reviews>): Reviews => Object.assign({}, ...Object.values(files));

const base = gather(import.meta.glob("/src/components/**/approval.ts", { eager: true, import: "default" }));
const bank = gather(import.meta.glob("/src/extensions/components/**/approval.ts", { eager: true, import: "default" }));
const markets = import.meta.glob<Reviews>("/src/lzn/*/components/**/approval.ts", { eager: true, import: "default" });

const ofMarket = (market: string) =>
  gather(Object.fromEntries(Object.entries(markets).filter(([file]) => file.startsWith(`/src/lzn/${market}/`))));

const reviewFor = (key: string) => layered({ bank: bank[key], market: (name) => ofMarket(name)[key], base: base[key] });

/** Whether the requests of a task or, for files and their records, a kind can be shown to an approver. */
export const hasReview = (key: string): boolean => !!reviewFor(key);

/** The review that its maker has confirmed, by name. */
export function reviewOf({ taskDTO, discriminator, transactionSnapshot }: Transaction): ScreenName | undefined {
  const found = reviewFor(taskDTO.id) ?? reviewFor(discriminator);
  return typeof found === "function" ? found(transactionSnapshot as never) : found;
}
