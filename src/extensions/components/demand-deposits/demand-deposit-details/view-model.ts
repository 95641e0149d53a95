/*
 * Extends the shared account details with the product codes that the screen checks.
 */
import { bankProperty } from "@/base-models/bank-property";
import { type AccountDetailsParams, demandDepositDetails } from "@/components/demand-deposits/demand-deposit-details/view-model";
import { type ComponentParams, viewModel } from "@/framework/screen";

export const bankDemandDepositDetails = (given: ComponentParams<AccountDetailsParams>) =>
  viewModel({
    page: demandDepositDetails(given),
    /** The codes of the products whose accounts require an average monthly balance. */
    productCodes: [] as readonly string[],

    async opened() {
      this.page.opened();
      // Runs after the page has been opened, so the page needn't wait for it. "A1, B2" gives
      // ["A1", "B2"], and a missing property gives no codes.
      this.productCodes = (await bankProperty("ExtSystemsConfig", "CZ_CASA_PRODUCTCODE"))?.split(/[,\s]+/) ?? [];
    },
  });
