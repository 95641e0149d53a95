/*
 * Reads the registration status for the mobile app and starts a registration or deregistration,
 * all with the same API version.
 */
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";

export interface RegistrationStatus {
  activationCode?: string;
  regFlag?: "Y" | "N";
  isCodeExpired?: "Y" | "N";
}

const version = "cz/v1";

/**
 * The status can come under either of two members, and both are optional, so callers must expect
 * neither. The registration screen reads MobileAppRegistrationResponseDTO.
 */
export const fetchRegStatus = (): Promise<{
  MobileAppRegistrationResponseDTO?: RegistrationStatus;
  mobileAppRegistrationDTO?: RegistrationStatus;
}> => baseService.fetch({ url: "MobileAppRegistration/getRegStatus", version, optional: true });

export const register = (): Promise<Answer> => baseService.add({ url: "MobileAppRegistration/initiateregistration", version });
export const deregister = (): Promise<Answer> => baseService.add({ url: "MobileAppRegistration/initiatederegistration", version });
