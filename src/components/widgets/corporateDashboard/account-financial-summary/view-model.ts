/*
 * Keeps the state of the account summary and derives what it shows. `opened` reads the accounts
 * and subscribes to changes, and `closed` ends the subscription. The getters form a chain: the
 * accounts give the types on offer, these and `chosenType` give the summary, its accounts give the
 * kinds, and the kind gives the rows and columns. Since just the two choices are stored, the
 * derived values follow a new reading of the accounts.
 */
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { onAccountsChanged } from "@/framework/elements/api/accounts/account-list";
import type { Column } from "@/framework/elements/api/display/columns";
import { entryLabel } from "@/framework/elements/core/menu/label";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { type Banking, bankingOf, bankingsOf, fetchHoldings } from "@/records/accounts";
import { type AccountsSummary, type ListedAccount, listedIn, summaries } from "./summaries";
import { casa } from "./texts";

export const accountSummary = ({ dashboard, name }: ComponentParams, version?: "v1" | "cz/v1") => {
  // Ends the subscription made in `opened`. It is undefined until then, hence the optional call in
  // `closed`.
  let leave: (() => void) | undefined;
  return viewModel({
    accounts: reading(async (): Promise<ListedAccount[]> => {
      const accounts = await fetchHoldings({ version, sample: "accounts/demand-deposit", showMessage: true });
      return accounts;
    }),
    chosenType: null as AccountsSummary["type"] | null,
    chosenKind: null as Banking | null,

    opened() {
      if (!dashboard.isDashboard) dashboard.headerName = entryLabel({ name });
      this.accounts.read();
      // A payment made elsewhere on the dashboard reaches the table this way: the accounts are
      // read again and the balances follow.
      leave = onAccountsChanged(this.accounts.retry);
    },
    closed() {
      leave?.();
    },
    get heading(): string {
      const { value } = this.accounts;
      return value ? format(casa.accountSummaryTitle, { accounts: value.length }) : entryLabel({ name });
    },
    /** The types of which the company has accounts. Each has a tab. */
    get offered(): AccountsSummary[] {
      return summaries.filter(({ type }) => listedIn(this.accounts.value ?? [], type).length);
    },
    get summary(): AccountsSummary | undefined {
      // A choice holds while its type has accounts. Otherwise the first type on offer is shown,
      // and undefined means that none is on offer.
      return this.offered.find(({ type }) => type === this.chosenType) ?? this.offered[0];
    },
    get ofType(): ListedAccount[] {
      return this.summary ? listedIn(this.accounts.value ?? [], this.summary.type) : [];
    },
    get kinds(): Banking[] {
      return bankingsOf(this.ofType);
    },
    get kind(): Banking {
      // `CON` applies only when there is no kind to take, so that callers get a value even without
      // accounts.
      return this.kinds.find((kind) => kind === this.chosenKind) ?? this.kinds[0] ?? "CON";
    },
    /** If the accounts belong to several companies, there is a column for the owner. */
    get columns(): Column<ListedAccount>[] {
      // Needs a summary, so the screen checks for one first. The first column is split off so that
      // the owner can stand right after it.
      const [number, ...others] = this.summary!.columns(this.kind);
      // Owners A, A and B make a set of two, which adds the column; A and A make a set of one,
      // which doesn't. Counting over the whole type keeps the column from coming and going with
      // the kind.
      const owners = new Set(this.ofType.map(({ partyId }) => partyId?.value));
      const owner: Column<ListedAccount> = { key: "partyName", label: casa.accountSummary.customerName };
      return [number!, ...(owners.size > 1 ? [owner] : []), ...others];
    },
    get shown(): ListedAccount[] {
      return this.ofType.filter((account) => bankingOf(account) === this.kind);
    },
  });
};
