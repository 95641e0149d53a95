import type { Answer, Request } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";

export interface RegistrationStatus {
  activationCode?: string;
  regFlag?: "Y" | "N";
  isCodeExpired?: "Y" | "N";
}

const bank = (url: string): Request<string> => ({ url: `MobileAppRegistration/${url}`, version: "cz/v1" });

export const fetchRegStatus = (): Promise<{
  MobileAppRegistrationResponseDTO?: RegistrationStatus;
  mobileAppRegistrationDTO?: RegistrationStatus;
}> => baseService.fetch({ ...bank("getRegStatus"), mayLack: true });

export const register = (): Promise<Answer> => baseService.add(bank("initiateregistration"));
export const deregister = (): Promise<Answer> => baseService.add(bank("initiatederegistration"));
