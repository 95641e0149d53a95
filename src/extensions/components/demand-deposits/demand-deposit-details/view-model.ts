import { demandDepositDetails, type Params } from "@/components/demand-deposits/demand-deposit-details/view-model";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { getProductCode } from "./model";

export const bankDemandDepositDetails = (given: ComponentParams<Params>) =>
  viewModel({
    page: demandDepositDetails(given),
    productCodes: [] as readonly string[],

    async opened() {
      this.page.opened();
      const { configResponseList } = await getProductCode();
      this.productCodes = configResponseList?.[0]?.propertyValue.split(/[,\s]+/) ?? [];
    },
  });
