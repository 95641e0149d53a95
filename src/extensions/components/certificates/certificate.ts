import { observable, observableRef } from "mobx";
import { reading } from "@/base-models/calls/reading";
import type { ComponentParams } from "@/framework/screen";
import type { Account } from "@/records/accounts";

/** What is asked of a certificate about one account. */
interface CertificateRequested {
  account: Account | null;
  fromDate: string;
  toDate: string;
}

/** A certificate about one account, and what the bank is asked for it. */
export const accountCertificate =
  <Told, Query>(
    title: string,
    query: (asked: CertificateRequested & { account: Account }) => Query,
    read: (query: Query) => Promise<Told>,
    download: (query: Query) => Promise<void>,
  ) =>
  ({ dashboard }: ComponentParams) => {
    const entered = observable<CertificateRequested>({ account: null, fromDate: "", toDate: "" }, { account: observableRef });
    const asked = () => query(entered as CertificateRequested & { account: Account });
    return {
      asked: entered,
      certificate: reading(() => read(asked())),
      opened() {
        dashboard.headerName = title;
      },
      download: () => download(asked()),
    };
  };
