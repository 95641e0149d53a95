import { observable, observableRef } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { baseService } from "@/base-models/service-base";
import type { ComponentParams } from "@/framework/screen";
import type { Account } from "@/records/accounts";

/** What is asked of a certificate about one account. */
export interface CertificateRequested {
  account: Account | null;
  fromDate: string;
  toDate: string;
}

const pdf = { media: "application/pdf" };
/** Of a loan's certificate the bank wants the form named twice. */
export const loanDocument = { ...pdf, mediaFormat: "pdf" };

/** A certificate about one account, and what the bank is asked for it. */
export const accountCertificate =
  <T extends object>(
    title: string,
    resource: string,
    query: (asked: CertificateRequested & { account: Account }) => Record<string, string>,
    media: Record<string, string> = pdf,
  ) =>
  ({ dashboard }: ComponentParams) => {
    const entered = observable<CertificateRequested>({ account: null, fromDate: "", toDate: "" }, { account: observableRef });
    const request = (form = {}) => {
      const values = { ...query(entered as CertificateRequested & { account: Account }), ...form };
      return { url: `certificate/${resource}`, query: values, version: "cz/v1" };
    };
    return {
      asked: entered,
      certificate: reading((): Promise<T> => baseService.fetch(request())),
      opened() {
        dashboard.headerName = title;
      },
      download: () => baseService.downloadFile(request(media)),
    };
  };
