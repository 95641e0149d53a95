import { reading } from "@/base-models/calls/reading";
import { statementOf } from "@/components/accounts/account-pages";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { fetchHoldings, holdingType, type OwnAccount } from "@/records/accounts";

interface Params {
  /** Only accounts of this kind. */
  type?: OwnAccount["type"];
}

export const recentAccountTransactions = ({ dashboard, params }: ComponentParams<Params>) =>
  viewModel({
    accounts: reading(async () =>
      (await fetchHoldings({ sample: "accounts/demand-deposit" })).filter(({ type }) => !params.type || type === params.type),
    ),
    chosen: null as OwnAccount | null,
    get account(): OwnAccount | null {
      return this.chosen ?? this.accounts.value?.[0] ?? null;
    },
    viewStatement() {
      const account = this.account!;
      dashboard.loadNamed(statementOf[holdingType(account)], { id: account.id });
    },
  });
