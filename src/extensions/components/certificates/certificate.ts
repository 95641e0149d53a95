import { observable, observableRef } from "mobx";
import { baseService } from "@/framework/base-models/service-base";
import type { Account } from "@/framework/elements/api/account";
import { reading } from "@/framework/elements/api/reading";
import type { ComponentParams } from "@/framework/screen";

/** What is asked of a certificate about one account. */
export interface Asked {
  account: Account | null;
  fromDate: string;
  toDate: string;
}

/** A certificate about one account, and what the bank is asked for it. */
export const accountCertificate =
  <T extends object>(title: string, resource: string, query: (asked: Asked & { account: Account }) => Record<string, string>) =>
  ({ dashboard }: ComponentParams) => {
    const asked = observable<Asked>({ account: null, fromDate: "", toDate: "" }, { account: observableRef });
    const request = (media = {}) => {
      const values = { ...query(asked as Asked & { account: Account }), ...media };
      return { url: `certificate/${resource}?${new URLSearchParams(values)}`, version: "cz/v1" };
    };
    return {
      asked,
      certificate: reading((): Promise<T> => baseService.fetch(request())),
      opened() {
        dashboard.headerName = title;
      },
      download: () => baseService.downloadFile(request({ media: "application/pdf", mediaFormat: "pdf" })),
    };
  };
