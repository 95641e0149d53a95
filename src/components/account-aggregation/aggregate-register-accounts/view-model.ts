import { reading } from "@/base-models/calls/reading";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { type ExternalAccount, fetchExternalAccounts } from "@/records/external-accounts";
import { completeAuthorization } from "../authorization";
import { linkAccount } from "../model";
import { nls } from "./texts";

export const bankTypeOf = ({ type }: ExternalAccount): string => nls.labels[type];

interface Params {
  /** A bank that is already registered. */
  bankCode?: string;
  /** Sent by the other bank, which adds it to the address when the customer returns from there. */
  code?: string;
  state?: string;
}

export const registerAccounts = ({ params }: ComponentParams<Params>) => {
  const { code = "", state = "" } = params;
  const vm = viewModel({
    bankCode: params.bankCode,
    justRegistered: false,
    /** The accounts at the bank. Null if its response doesn't belong to the customer's request. */
    accounts: reading(async (): Promise<ExternalAccount[] | null> => {
      if (!vm.bankCode && code) await vm.register();
      return vm.bankCode ? await fetchExternalAccounts(vm.bankCode) : null;
    }),

    /** Registers the bank. What it has sent can only be used once. */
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
