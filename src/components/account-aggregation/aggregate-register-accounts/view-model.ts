import { observable } from "mobx";
import { reading } from "@/framework/elements/api/reading";
import type { ComponentParams } from "@/framework/screen";
import { nls } from "@/resources/nls/aggregate-register-accounts";
import { completeAuthorization } from "../authorization";
import { type ExternalAccount, fetchexternalbankAccounts, linkAccount } from "../model";

export const typeOf = ({ type }: ExternalAccount): string => nls.labels[type];

interface Params {
  /** A bank that is registered already. */
  bankCode?: string;
  /** What another bank has sent back. */
  code?: string;
  state?: string;
}

export const registerAccounts = ({ dashboard, params }: ComponentParams<Params>) => {
  const { code = "", state = "" } = params;
  return observable(
    {
      bankCode: params.bankCode,
      justRegistered: false,
      /** Nothing where what came back isn't the answer to the customer's request. */
      accounts: reading(async (bankCode: string | undefined): Promise<ExternalAccount[] | null> => {
        return bankCode === undefined ? null : ((await fetchexternalbankAccounts(bankCode)).accounts ?? []);
      }),

      async opened() {
        dashboard.headerName = nls.heading.registerAccount;
        if (!this.bankCode && code) {
          this.bankCode = (await completeAuthorization(code, state))?.bankCode;
          this.justRegistered = !!this.bankCode;
        }
        this.accounts.read(this.bankCode);
      },
      async link(account: ExternalAccount, linked: boolean) {
        await linkAccount(account, linked);
        await this.accounts.read(this.bankCode);
      },
    },
    { accounts: false },
    { autoBind: true },
  );
};
