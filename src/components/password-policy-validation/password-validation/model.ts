import { type PolicyAnswer, rolePairs } from "@/components/change-password/change-password/model";
import { baseService } from "@/framework/base-models/service-base";

export const fetchPasswordPolicy = (roles: string[]): Promise<PolicyAnswer> =>
  baseService.fetch({ url: "passwordPolicy?{roles}" }, { roles: rolePairs(roles) });
