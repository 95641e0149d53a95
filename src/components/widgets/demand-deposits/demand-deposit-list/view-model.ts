/*
 * Reads the accounts and opens the details of a chosen one in manage-accounts.
 */
import { reading } from "@/base-models/calls/reading";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import { fetchAccounts } from "../accounts-overview/model";

export const demandDepositList = ({ dashboard }: ComponentParams) =>
  viewModel({
    accounts: reading(fetchAccounts),
    // Uses the enclosing `dashboard` and not `this`, because the screen passes it on as a bare
    // function.
    showSummaryDetails({ id }: Account) {
      dashboard.loadComponent("manage-accounts", {
        applicationType: "demand-deposits",
        defaultTab: "demand-deposit-details",
        moduleURL: "demandDeposit",
        id,
      });
    },
  });
