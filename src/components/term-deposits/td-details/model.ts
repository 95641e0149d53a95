import { baseService } from "@/base-models/service-base";

/** Downloads the list of a module's deposits as a PDF. */
export const downloadAccounts = (accountModule: string): Promise<unknown> =>
  baseService.downloadFile({ url: "accounts/deposit", query: { module: accountModule, media: "application/pdf" } });
