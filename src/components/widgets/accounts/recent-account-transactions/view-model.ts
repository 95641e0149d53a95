import { observable, observableRef } from "mobx";
import { reading } from "@/framework/elements/api/reading";
import type { ComponentParams } from "@/framework/screen";
import { type AnyAccount, fetchAccounts, fetchTransactionDetails } from "./model";

const count = 5;

const statements = { CSA: "demand-deposit-transactions", TRD: "term-deposit-transactions", LON: "loan-transactions" };

interface Params {
  /** Only accounts of this kind. */
  type?: AnyAccount["type"];
}

export const recentAccountTransactions = ({ dashboard, params }: ComponentParams<Params>) =>
  observable(
    {
      accounts: reading(async () => (await fetchAccounts()).accounts?.filter(({ type }) => !params.type || type === params.type) ?? []),
      account: null as AnyAccount | null,
      transactions: reading(async ({ id, type }: AnyAccount) => (await fetchTransactionDetails(id.value, type, count)).items ?? []),

      async opened() {
        await this.accounts.read();
        this.account ??= this.accounts.value?.[0] ?? null;
        this.read();
      },
      read() {
        if (this.account) this.transactions.read(this.account);
      },
      viewStatement() {
        const { id, type, module } = this.account!;
        dashboard.loadComponent(module === "RD" ? "recurring-deposit-transactions" : statements[type], { id });
      },
    },
    { accounts: false, account: observableRef, transactions: false },
    { autoBind: true },
  );
