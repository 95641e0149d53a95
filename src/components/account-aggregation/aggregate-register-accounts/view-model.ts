import { reading } from "@/base-models/calls/reading";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { type ExternalAccount, fetchExternalAccounts } from "@/records/external-accounts";
import { completeAuthorization } from "../authorization";
import { linkAccount } from "../model";
import { nls } from "./texts";

export const bankTypeOf = ({ type }: ExternalAccount): string => nls.labels[type];

interface Params {
  /** A bank that is registered already. */
  bankCode?: string;
  /** What another bank has sent back. */
  code?: string;
  state?: string;
}

export const registerAccounts = ({ params }: ComponentParams<Params>) => {
  const { code = "", state = "" } = params;
  const vm = viewModel({
    bankCode: params.bankCode,
    justRegistered: false,
    /** Nothing where what came back isn't the answer to the customer's request. */
    accounts: reading(async (): Promise<ExternalAccount[] | null> => {
      if (!vm.bankCode && code) await vm.register();
      return vm.bankCode ? await fetchExternalAccounts(vm.bankCode) : null;
    }),

    /** What the other bank has sent back serves once. */
    async register() {
      this.bankCode = await completeAuthorization(code, state);
      this.justRegistered = !!this.bankCode;
    },
    async link(account: ExternalAccount, linked: boolean) {
      await linkAccount(account, linked);
      await this.accounts.read();
    },
  });
  return vm;
};
