/*
 * Shows one account's page with its balances and limits first, then its basic details and
 * facilities.
 */
import { screen } from "@/framework/screen";
import { AccountPage } from "./account-page";
import { balanceDetails, basicDetails } from "./sections";
import { demandDepositDetails } from "./view-model";

export default screen(demandDepositDetails, (vm) => (
  <AccountPage vm={vm} sections={(account) => [balanceDetails(account), basicDetails(account)]} />
));
