import { observer } from "mobx-react-lite";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table, type TableProps } from "@/framework/elements/api/display/table";
import { nls } from "./deposit-table.texts";
import { balanceOf, type Deposit, rupeesOf } from "./model";

interface Props extends Pick<TableProps<Deposit>, "onOpen"> {
  deposits: TableProps<Deposit>["rows"];
  recurring?: boolean;
  note?: string;
}

const listOf = (deposits: Props["deposits"]): readonly Deposit[] =>
  (Array.isArray(deposits) ? deposits : (deposits as { value?: readonly Deposit[] } | null)?.value) ?? [];

const rupees = (amount: number | undefined) => (amount === undefined ? undefined : { amount, currency: "INR" });

/** Deposits with what they are worth in rupees, each and together. */
export const DepositTable = observer(({ deposits, recurring, note, onOpen }: Props) => {
  const texts = recurring ? nls.recurring : nls.term;
  const list = listOf(deposits);
  const [first] = list;
  const paiseOf = (some: readonly Deposit[]) => some.reduce((sum, deposit) => sum + Math.round((rupeesOf(deposit) ?? 0) * 100), 0);
  const paise = paiseOf(list);
  const conventional = paiseOf(list.filter(({ module }) => module === "CON"));
  return (
    <>
      {first && (
        <PageSection>
          <Rows
            rows={[
              { label: nls.customerName, value: first.partyName },
              { label: nls.custID, value: first.partyId },
              { label: texts.totalTDAcc, value: list.length },
              { label: texts.totalINR, value: rupees(paise / 100) },
              !recurring && { label: nls.term.grandTotal, value: rupees(conventional / 100) },
            ]}
          />
        </PageSection>
      )}
      <Table
        label={texts.table}
        rows={deposits}
        columns={[
          { key: "id", label: nls.tdAccountNumber },
          { key: "product", label: texts.tdProduct, value: ({ productDTO }) => productDTO.name },
          { key: "currencyCode", label: nls.currency },
          { key: "balance", label: nls.curBalance, value: balanceOf },
          { key: "rupees", label: nls.inrEquivalent, value: (deposit) => rupees(rupeesOf(deposit)) },
          { key: "maturityDate", label: nls.maturityDate },
        ]}
        empty={nls.noAccounts}
        onOpen={onOpen}
      />
      {note && <p>{note}</p>}
    </>
  );
});
