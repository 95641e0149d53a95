import type { PolicyAnswer } from "@/components/change-password/change-password/model";
import { baseService } from "@/framework/base-models/service-base";

export const fetchPasswordPolicy = (roles: string[]): Promise<PolicyAnswer> =>
  baseService.fetch({ url: "passwordPolicy", query: { roles } });
