/*
 * Splits the customer's accounts by kind and prepares the balances of one kind for a chart. The
 * getters build on each other: `counts` offers a default for `kind`, `kind` filters `balances`,
 * and `parts` and `owed` divide these by sign.
 */
import { reading } from "@/base-models/calls/reading";
import type { Amount } from "@/base-models/values";
import { accountText, balanceOf } from "@/framework/elements/api/accounts/account";
import type { DonutPart } from "@/framework/elements/api/display/donut";
import { viewModel } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import { fetchAccounts } from "../accounts-overview/model";

type Kind = "conventional" | "islamic";
/**
 * The order here is that of the selector, and decides which kind is shown first.
 */
const kinds: Kind[] = ["conventional", "islamic"];

const kindOf = ({ module }: Account): Kind => (module === "ISL" ? "islamic" : "conventional");

export const demandDepositAnalysis = () =>
  viewModel({
    accounts: reading(fetchAccounts),
    chosen: null as Kind | null,
    /** How many accounts there are of each kind that the customer has. */
    get counts(): { kind: Kind; count: number }[] {
      // Until the accounts have loaded, they count as an empty list, so the result is empty too.
      return kinds
        .map((kind) => ({ kind, count: (this.accounts.value ?? []).filter((account) => kindOf(account) === kind).length }))
        .filter(({ count }) => count);
    },
    get kind(): Kind {
      // A customer with only Islamic accounts starts with those. The last fallback applies while
      // no accounts are known.
      return this.chosen ?? this.counts[0]?.kind ?? "conventional";
    },
    get balances(): { name: string; value: Amount }[] {
      return (this.accounts.value ?? [])
        .filter((account) => kindOf(account) === this.kind)
        .flatMap((account) => {
          const value = balanceOf(account);
          // An empty array makes `flatMap` drop an account without a balance.
          return value ? { name: accountText(account), value } : [];
        });
    },
    get parts(): DonutPart[] {
      // Zero belongs here, so each balance is in either `parts` or `owed`.
      return this.balances.filter(({ value }) => value.amount >= 0);
    },
    /** Negative balances, which can't be part of the chart. */
    get owed(): DonutPart[] {
      return this.balances.filter(({ value }) => value.amount < 0);
    },
  });
