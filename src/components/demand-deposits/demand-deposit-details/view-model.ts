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

/** Opened for no account, the page begins with the one that is preselected, if any. */
export const accountPage = ({ dashboard, params }: ComponentParams<AccountDetailsParams>, preselected?: "first") =>
  viewModel({
    preselected: params.id ?? preselected,
    account: null as Account | null,
    /** What the list says of it already needn't be told again. */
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
      details.clear(); // nothing of another account is shown meanwhile
      if (account) details.read(account);
    },
  });

export const demandDepositDetails = (given: ComponentParams<AccountDetailsParams>) => accountPage(given, "first");
