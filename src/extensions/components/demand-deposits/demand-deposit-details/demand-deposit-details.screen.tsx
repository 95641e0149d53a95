/*
 * Shows the shared account page with the bank's choice of sections. The monthly balance depends on
 * productCodes, which starts empty, so that section can appear only after the codes have been
 * loaded.
 */
import { AccountPage } from "@/components/demand-deposits/demand-deposit-details/account-page";
import { balanceDetails, basicDetails, monthlyBalance, nomination } from "@/components/demand-deposits/demand-deposit-details/sections";
import { screen } from "@/framework/screen";
import { bankDemandDepositDetails } from "./view-model";

export default screen(bankDemandDepositDetails, ({ page, productCodes }) => (
  <AccountPage
    vm={page}
    sections={(account) => [
      balanceDetails(account),
      productCodes.includes(account.productDTO?.productId ?? "") && monthlyBalance(account),
      basicDetails(account),
      nomination(account),
    ]}
  />
));
