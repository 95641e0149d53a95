/*
 * Holds the reading of closed accounts for the screen that lists them.
 */
import { reading } from "@/base-models/calls/reading";
import { viewModel } from "@/framework/screen";
import { fetchInactiveAccounts } from "./model";

export const inactiveAccountsList = () =>
  viewModel({
    inactiveAccountList: reading(fetchInactiveAccounts),
  });
