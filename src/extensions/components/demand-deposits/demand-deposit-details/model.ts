import { baseService } from "@/framework/base-models/service-base";

/** The products whose accounts must hold a balance on average over a month. */
export const getProductCode = (): Promise<{ configResponseList?: { propertyValue: string }[] }> =>
  baseService.fetch({ url: "configurations/base/ExtSystemsConfig/properties/CZ_CASA_PRODUCTCODE" });
