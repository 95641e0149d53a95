import { observable, observableRef } from "mobx";
import { reading } from "@/base-models/calls/reading";
import type { ComponentParams } from "@/framework/screen";
import type { Account } from "@/records/accounts";

/** The user's entries. Some certificates only need the account, or the account and one date. */
interface CertificateRequested {
  account: Account | null;
  fromDate: string;
  toDate: string;
}

/** Returns the view model of a certificate about one account. `query` turns the user's entries into the query that is sent to the bank. */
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
