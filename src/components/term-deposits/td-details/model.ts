import { baseService } from "@/base-models/service-base";

/** The list of a module's deposits, to keep. */
export const downloadAccounts = (accountModule: string): Promise<unknown> =>
  baseService.downloadFile({ url: "accounts/deposit", query: { module: accountModule, media: "application/pdf" } });
