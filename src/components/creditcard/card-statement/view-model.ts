/*
 * Holds the state of a card's statement screen: the chosen card, the type, the month and a date
 * range. `read` hands card, type and month to `found`, which calls the bank for billed or unbilled
 * transactions; the dates are applied later, in `transactions`, to what is already loaded. Nothing
 * is read until a card is selected, and downloads and the e-statement rely on one being there.
 */
import { readForEntry } from "@/base-models/calls/read-for-entry";
import { reading } from "@/base-models/calls/reading";
import { getDate, isWithin } from "@/base-models/dates";
import { formatDate } from "@/base-models/formatters";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { AccountTransaction } from "@/records/accounts";
import type { CreditCard } from "@/records/credit-cards";
import type { CardParams } from "../credit-card";
import {
  downloadBilledStatement,
  downloadUnbilledStatement,
  type EStatementPreference,
  fetchBilledStatements,
  fetchEStatements,
  fetchUnbilledStatements,
  type Month,
} from "./model";

export type CardStatement = ReturnType<typeof cardStatement>;

/** Returns the last twelve months, including the current one, as options. */
const months = (): { value: string; label: string }[] => {
  const today = getDate();
  return Array.from({ length: 12 }, (_, back) => {
    // Day 1 exists in every month, whereas the 31st could roll over into the next one. Negative
    // months reach into the previous year: in February, 1 - 3 = -2 gives November.
    const first = new Date(today.getFullYear(), today.getMonth() - back, 1);
    return { value: `${first.getFullYear()}-${first.getMonth()}`, label: formatDate(first, "monthYearFormat") };
  });
};

/**
 * Reads an option's value back. The month stays counted from 0, so "2024-2" is March.
 */
const monthOf = (text: string): Month | undefined => {
  const [year, month] = text.split("-").map(Number);
  // Splitting an empty text would give year 0, so the text itself is tested.
  return text ? { year: year!, month: month! } : undefined;
};

export const cardStatement = ({ dashboard, params }: ComponentParams<CardParams>) =>
  viewModel({
    preselected: params.id ?? ("first" as const),
    /** The selected card. Screens that are opened from here use it, too. */
    cardObject: null as CreditCard | null,
    type: "UNBILLED" as "BILLED" | "UNBILLED",
    months: months(),
    /** Empty for the latest statement. */
    month: "",
    fromDate: "",
    toDate: "",
    found: reading(
      async (cardId: string, type: string, month: string): Promise<readonly AccountTransaction[]> =>
        type === "BILLED" ? await fetchBilledStatements(cardId, monthOf(month)) : await fetchUnbilledStatements(cardId),
    ),
    eStatementSubsciptionDetails: null as EStatementPreference | null,

    // Undefined while nothing is loaded, unlike an empty list, which means that no transaction
    // lies in the range.
    get transactions(): readonly AccountTransaction[] | undefined {
      const { fromDate, toDate, found } = this;
      return found.value?.filter(({ date }) => isWithin(date, fromDate, toDate));
    },
    opened() {
      this.read();
    },
    // Empties the dates first, so that a range entered for the old list doesn't hide parts of the
    // new one.
    read() {
      this.fromDate = "";
      this.toDate = "";
      if (this.cardObject) this.found.read(this.cardObject.id.value, this.type, this.month);
    },
    cardChanged() {
      this.found.clear(); // the previous card's transactions disappear at once
      this.read();
    },
    download() {
      const cardId = this.cardObject!.id.value;
      return this.type === "BILLED" ? downloadBilledStatement(cardId, monthOf(this.month)) : downloadUnbilledStatement(cardId);
    },
    openEStatement() {
      return readForEntry(
        () => this.cardObject!.id.value,
        fetchEStatements,
        (preference) => {
          this.eStatementSubsciptionDetails = preference;
        },
      );
    },
    closeEStatement() {
      this.eStatementSubsciptionDetails = null;
    },
    openPreGenerated() {
      return dashboard.loadComponent("download-statement", {}, this);
    },
  });
