import { statementOf } from "@/components/accounts/account-pages";
import { reading } from "@/framework/elements/api/calls/reading";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { holdingType } from "@/records/accounts";
import { type AnyAccount, fetchAccounts } from "./model";

interface Params {
  /** Only accounts of this kind. */
  type?: AnyAccount["type"];
}

export const recentAccountTransactions = ({ dashboard, params }: ComponentParams<Params>) =>
  viewModel({
    accounts: reading(async () => (await fetchAccounts()).accounts?.filter(({ type }) => !params.type || type === params.type) ?? []),
    chosen: null as AnyAccount | null,

    opened() {
      this.accounts.read();
    },
    get account(): AnyAccount | null {
      return this.chosen ?? this.accounts.value?.[0] ?? null;
    },
    viewStatement() {
      const account = this.account!;
      dashboard.loadNamed(statementOf[holdingType(account)], { id: account.id });
    },
  });
