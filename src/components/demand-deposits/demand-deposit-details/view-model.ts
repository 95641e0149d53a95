import { reading } from "@/base-models/calls/reading";
import type { Identifier } from "@/base-models/values";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import { fetchSpecificAccountDetail } from "./model";
import { nls } from "./texts";

export type AccountPageModel = ReturnType<typeof accountPage>;

export interface AccountDetailsParams {
  /** The account that the page was opened for. */
  id?: Identifier;
}

/**
 * The model of an account's page. If the page isn't opened for a certain account, it starts with the `preselected` one or, by default, with
 * none.
 */
export const accountPage = ({ dashboard, params }: ComponentParams<AccountDetailsParams>, preselected?: "first") =>
  viewModel({
    preselected: params.id ?? preselected,
    account: null as Account | null,
    /** The bank may leave out details that the list of accounts already contains. */
    details: reading(async (account: Account) => ({
      ...account,
      ...(await fetchSpecificAccountDetail(account.id.value)),
    })),

    opened() {
      dashboard.headerName = nls.demandDepositDetails.header;
    },
    read() {
      const { account, details } = this;
      if (account?.id.value === details.value?.id.value) return;
      details.clear(); // hides the previous account until the new one is loaded
      if (account) details.read(account);
    },
  });

export const demandDepositDetails = (given: ComponentParams<AccountDetailsParams>) => accountPage(given, "first");
