import { baseService } from "@/framework/base-models/service-base";
import { enumeration } from "@/framework/elements/api/calls/enumeration";
import type { Option } from "@/framework/elements/api/display/options";

/** The lists that reports are chosen by. */
export const childRoles = async (): Promise<readonly Option[]> => {
  const { applicationRoleDTOs = [] }: { applicationRoleDTOs?: { applicationRoleId: string; applicationRoleName: string }[] } =
    await baseService.fetch({ url: "applicationRoles" });
  return applicationRoleDTOs.map(({ applicationRoleId: value, applicationRoleName: label }) => ({ value, label }));
};

export const touchPoints = async (): Promise<readonly Option[]> => {
  const { accessPointListDTO = [] }: { accessPointListDTO?: { id: string; description: string }[] } = await baseService.fetch({
    url: "accessPoints",
  });
  return accessPointListDTO.map(({ id: value, description: label }) => ({ value, label }));
};

export const merchants = async (): Promise<readonly Option[]> => {
  const { merchantDTOs = [] }: { merchantDTOs?: { merchantCode: string; merchantDescription: string }[] } = await baseService.fetch({
    url: "payments/merchants",
  });
  return merchantDTOs.map(({ merchantCode: value, merchantDescription }) => ({ value, label: `${value} - ${merchantDescription}` }));
};

export const kycStatuses = () => enumeration("walletKYCStatusTypes");
export const transactionTypes = () => enumeration("transactionType");
