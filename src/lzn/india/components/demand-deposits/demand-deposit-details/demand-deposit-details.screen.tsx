/*
 * Connects the shared view model to the account page and chooses its sections: balance, basic
 * details and nomination, in that order. Each is built from the account that the page hands over.
 */
import { AccountPage } from "@/components/demand-deposits/demand-deposit-details/account-page";
import { balanceDetails, basicDetails, nomination } from "@/components/demand-deposits/demand-deposit-details/sections";
import { demandDepositDetails } from "@/components/demand-deposits/demand-deposit-details/view-model";
import { screen } from "@/framework/screen";

export default screen(demandDepositDetails, (vm) => (
  <AccountPage vm={vm} sections={(account) => [balanceDetails(account), basicDetails(account), nomination(account)]} />
));
