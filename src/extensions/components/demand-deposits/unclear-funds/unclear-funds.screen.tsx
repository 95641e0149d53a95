import { fetchOnlyList } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { accountInquiry } from "@/framework/elements/api/accounts/account-inquiry";
import { Table } from "@/framework/elements/api/display/table";
import { nls } from "./texts";

/** A credited amount that isn't cleared yet: the paying bank may still refuse it. */
interface Fund {
  date: string;
  clearingDate: string;
  description: string;
  amount: Amount;
}

const fetchUnclearFunds = (srcAccount: string): Promise<Fund[]> =>
  fetchOnlyList({ url: "UnclrFunds/{srcAccount}", version: "cz/v1" }, { srcAccount });

export default accountInquiry(
  {
    heading: nls.header,
    label: nls.selectAccount,
    read: ({ id }) => fetchUnclearFunds(id.value),
  },
  ({ answer }) => (
    <Table
      label={nls.header}
      rows={answer}
      empty={nls.noFunds}
      columns={[
        { key: "date", label: nls.date },
        { key: "description", label: nls.description },
        { key: "clearingDate", label: nls.clearingDate },
        { key: "amount", label: nls.amount },
      ]}
    />
  ),
);
