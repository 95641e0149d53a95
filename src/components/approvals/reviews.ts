import { layered } from "@/base-models/layers";
import { baseService } from "@/base-models/service-base";
import type { DashboardContext } from "@/framework/dashboard-context";
import { goingOnWith } from "@/framework/elements/api/forms/refill";
import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import type { ScreenName } from "@/framework/screen";
import type { Transaction } from "@/records/transactions";
import type { Found } from "./model";

const reviewsIn = (files: Record<string, Reviews>): Reviews => Object.assign({}, ...Object.values(files));

const base = reviewsIn(import.meta.glob("/src/components/**/approval.ts", { eager: true, import: "default" }));
const bank = reviewsIn(import.meta.glob("/src/extensions/components/**/approval.ts", { eager: true, import: "default" }));
const markets = import.meta.glob<Reviews>("/src/lzn/*/components/**/approval.ts", { eager: true, import: "default" });

const ofMarket = (market: string) =>
  reviewsIn(Object.fromEntries(Object.entries(markets).filter(([file]) => file.startsWith(`/src/lzn/${market}/`))));

const reviewFor = (key: string) => layered({ bank: bank[key], market: (name) => ofMarket(name)[key], base: base[key] });

/** True if there is a review for a task or, for files and their records, a kind. */
export const hasReview = (key: string): boolean => !!reviewFor(key);

const reviewNameOf = ({ taskDTO, discriminator }: Transaction) => reviewFor(taskDTO.id) ?? reviewFor(discriminator);

/** Returns the name of the review that the request's maker has confirmed. Undefined if there is none. */
export function reviewOf(transaction: Transaction): ScreenName | undefined {
  const reviewName = reviewNameOf(transaction);
  const review = typeof reviewName === "object" ? reviewName.review : reviewName;
  return typeof review === "function" ? review(transaction.transactionSnapshot as never) : review;
}

/** True if an approver has to give a reason for rejecting the request. */
export function needsReason(transaction: Transaction): boolean {
  const review = reviewNameOf(transaction);
  return typeof review === "object" && !!review.needsReason;
}

/**
 * Returns a function that opens the form of a request that was sent back, filled in with its maker's entries. The request that is then sent
 * replaces the old one. Undefined if the request wasn't sent back, belongs to another user, has already been replaced, or can't be opened
 * in a form.
 */
export function wayBack({ transaction, entries }: Found, dashboard: DashboardContext): (() => unknown) | undefined {
  const { transactionId, approvalDetails, createdBy, transactionSnapshot, replacedBy, steps = [] } = transaction;
  const isOwn = createdBy === dashboard.userData.userProfile?.userName;
  if (approvalDetails.status !== "MODIFICATION_REQUESTED" || replacedBy || !isOwn) return undefined;
  const review = reviewNameOf(transaction);
  const open =
    typeof review === "object"
      ? () => review.again(dashboard, transactionSnapshot as never)
      : entries && (() => dashboard.loadNamed(entries.name, { ...entries.params, ...goingOnWith(entries) }));
  if (!open) return undefined;
  return () => {
    baseService.props("reviewed", ""); // the form must start from the current records, not from those on the day of the decision
    dashboard.resumeRequest({ request: `${transactionId}#${steps.length}`, call: entries?.call, began: entries?.began });
    return open();
  };
}
