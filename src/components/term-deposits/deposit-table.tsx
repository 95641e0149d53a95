import { observer } from "mobx-react-lite";
import { sumOf } from "@/base-models/money";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table, type TableProps } from "@/framework/elements/api/display/table";
import { type Deposit, depositBalanceOf, depositInRupees } from "@/records/deposits";
import { nls } from "./deposit-table.texts";

interface Props extends Pick<TableProps<Deposit>, "onOpen"> {
  deposits: TableProps<Deposit>["rows"];
  recurring?: boolean;
  note?: string;
  /** What the column of products is called, where that isn't the usual word. */
  product?: string;
  /** Said where there is none. */
  empty?: string;
}

const listOf = (deposits: Props["deposits"]): readonly Deposit[] =>
  (Array.isArray(deposits) ? deposits : (deposits as { value?: readonly Deposit[] } | null)?.value) ?? [];

const rupees = (amount: number | undefined) => (amount === undefined ? undefined : { amount, currency: "INR" });

/** Deposits with what they are worth in rupees, each and together. */
export const DepositTable = observer(({ deposits, recurring, note, product, empty = nls.noAccounts, onOpen }: Props) => {
  const texts = recurring ? nls.recurring : nls.term;
  const list = listOf(deposits);
  const [first] = list;
  const worth = (some: readonly Deposit[]) => rupees(sumOf(some.map(depositInRupees), "INR"));
  return (
    <>
      {first && (
        <PageSection>
          <Rows
            rows={[
              { label: nls.customerName, value: first.partyName },
              { label: nls.custID, value: first.partyId },
              { label: texts.totalTDAcc, value: list.length },
              { label: texts.totalINR, value: worth(list) },
              !recurring && { label: nls.term.grandTotal, value: worth(list) },
            ]}
          />
        </PageSection>
      )}
      <Table
        label={texts.table}
        rows={deposits}
        columns={[
          { key: "id", label: nls.tdAccountNumber },
          { key: "product", label: product ?? texts.tdProduct, value: ({ productDTO }) => productDTO.name },
          { key: "currencyCode", label: nls.currency },
          { key: "balance", label: nls.curBalance, value: depositBalanceOf },
          { key: "rupees", label: nls.inrEquivalent, value: (deposit) => rupees(depositInRupees(deposit)) },
          { key: "maturityDate", label: nls.maturityDate },
        ]}
        empty={empty}
        onOpen={onOpen}
      />
      {note && <p>{note}</p>}
    </>
  );
});
