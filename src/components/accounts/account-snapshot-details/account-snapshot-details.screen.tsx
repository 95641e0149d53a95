import { baseService } from "@/framework/base-models/service-base";
import { type Account, accountText } from "@/framework/elements/api/account";
import { PageSection } from "@/framework/elements/api/page-section";
import { reading } from "@/framework/elements/api/reading";
import { Rows } from "@/framework/elements/api/rows";
import { Table } from "@/framework/elements/api/table";
import type { Amount } from "@/framework/elements/api/value";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "@/resources/nls/account-snapshot-details";
import { nls as generic } from "@/resources/nls/generic";

interface Transaction {
  key: { transactionReferenceNumber: string };
  valueDate: string;
  description: string;
  amount: Amount;
  transactionType: "C" | "D";
}

async function getTransactions(accountId: string): Promise<Transaction[]> {
  const read: Promise<{ items?: Transaction[] }> = baseService.fetch(
    { url: "accounts/demandDeposit/{accountId}/transactions?noOfTransactions=5&searchBy=LNT" },
    { accountId },
  );
  return (await read).items ?? [];
}

interface Snapshot extends Account {
  currentBalance?: Amount;
}

const details = ({ params }: ComponentParams<{ accountDetails: Snapshot }>) => {
  const { accountDetails } = params;
  const transactions = reading(() => getTransactions(accountDetails.id.value));
  transactions.read();
  return { accountDetails, transactions };
};

const marks = [
  { value: "C", label: nls.Cr },
  { value: "D", label: nls.Dr },
];

/** The balances and the latest transactions of one account. */
export default screen(details, ({ accountDetails, transactions }) => (
  <PageSection heading={accountText(accountDetails)}>
    <Rows
      rows={[
        { label: nls.availableBalance, value: accountDetails.availableBalance },
        { label: nls.currentBalance, value: accountDetails.currentBalance },
      ]}
    />
    <Table
      label={nls.recentTransaction}
      rows={transactions}
      columns={[
        { key: "description", label: nls.recentTransaction },
        { key: "valueDate", label: generic.common.date },
        { key: "amount", label: generic.common.amount },
        { key: "transactionType", label: `${nls.Cr}/${nls.Dr}`, options: marks },
      ]}
    />
  </PageSection>
));
