/*
 * Holds the accounts that the user can choose from and the one they chose, and derives the current
 * account from both.
 */
import { reading } from "@/base-models/calls/reading";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { fetchHoldings, type OwnAccount } from "@/records/accounts";

interface Params {
  /** Only accounts of this kind. */
  type?: OwnAccount["type"];
}

export const recentAccountTransactions = ({ params }: ComponentParams<Params>) =>
  viewModel({
    accounts: reading(async () =>
      (await fetchHoldings({ sample: "accounts/demand-deposit" })).filter(({ type }) => !params.type || type === params.type),
    ),
    chosen: null as OwnAccount | null,
    get account(): OwnAccount | null {
      // Before a choice, this is the first account; while none are loaded or the filter leaves
      // none, it's null.
      return this.chosen ?? this.accounts.value?.[0] ?? null;
    },
  });
