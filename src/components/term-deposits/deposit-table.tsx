import { Skeleton } from "@mantine/core";
import { observer } from "mobx-react-lite";
import type { ReadingState } from "@/base-models/calls/reading";
import { localCurrency, totalIn } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table, type TableProps } from "@/framework/elements/api/display/table";
import { type Deposit, depositBalanceOf, depositWorth } from "@/records/deposits";
import { inCurrency } from "@/resources/bank";
import { nls } from "./deposit-table.texts";

interface Props extends Pick<TableProps<Deposit>, "onOpen"> {
  deposits: ReadingState<readonly Deposit[]>;
  recurring?: boolean;
  /** A text above the table that says how to continue. */
  guide?: string;
  note?: string;
  /** The heading for the column of products, if it isn't the usual one. */
  product?: string;
  /** The text if there are no deposits. */
  empty?: string;
}

/** Returns the total value of the deposits in the local currency. Undefined if the value of one of them isn't known. */
function totalWorth(deposits: readonly Deposit[]): Amount | undefined {
  const all = deposits.map(depositWorth);
  return all.every(Boolean) ? totalIn(localCurrency(), all) : undefined;
}

const inLocal = (text: string) => inCurrency(localCurrency(), text);

/** The deposits with their values in the bank's local currency, and the total. */
export const DepositTable = observer(({ deposits, recurring, guide, note, product, empty = nls.noAccounts, onOpen }: Props) => {
  const texts = recurring ? nls.recurring : nls.term;
  const { value: list = [], failed } = deposits;
  const [first] = list;
  if (!deposits.value && !failed) return <Skeleton h="24rem" />;
  return (
    <>
      {first && (
        <PageSection>
          <Rows
            rows={[
              { label: nls.customerName, value: first.partyName },
              { label: nls.custID, value: first.partyId },
              { label: texts.totalTDAcc, value: list.length },
              { label: inLocal(texts.totalINR), value: totalWorth(list) },
              !recurring && { label: inLocal(nls.term.grandTotal), value: totalWorth(list) },
            ]}
          />
        </PageSection>
      )}
      {first && guide && <p>{guide}</p>}
      <Table
        label={texts.table}
        rows={deposits}
        columns={[
          { key: "id", label: nls.tdAccountNumber },
          { key: "product", label: product ?? texts.tdProduct, value: ({ productDTO }) => productDTO.name },
          { key: "currencyCode", label: nls.currency },
          { key: "balance", label: texts.curBalance, value: depositBalanceOf },
          { key: "worth", label: inLocal(nls.inrEquivalent), value: depositWorth },
          { key: "maturityDate", label: nls.maturityDate },
        ]}
        empty={empty}
        onOpen={onOpen}
      />
      {note && <p>{note}</p>}
    </>
  );
});
