import { reading } from "@/base-models/calls/reading";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { nls } from "@/resources/nls/demand-deposit-list";
import { fetchInactiveAccounts } from "./model";

export const inactiveAccountsList = ({ dashboard }: ComponentParams) =>
  viewModel({
    inactiveAccountList: reading(fetchInactiveAccounts),

    opened() {
      dashboard.headerName = nls.closeAccountList;
      this.inactiveAccountList.read();
    },
  });
