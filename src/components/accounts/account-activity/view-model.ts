import type { Identifier } from "@/base-models/values";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import { nls } from "@/resources/nls/account-activity";

interface Params {
  /** The account that the screen was opened for. */
  id?: Identifier;
}

export const accountActivity = ({ dashboard, params }: ComponentParams<Params>) =>
  viewModel({
    id: params.id,
    account: null as Account | null,

    opened() {
      dashboard.headerName = nls.miniStatement;
    },
  });
