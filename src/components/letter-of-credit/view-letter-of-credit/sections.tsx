/*
 * Shows what belongs to a letter of credit: its amendments, bills, guarantees and the other banks
 * involved. The first three sections read their lists by the letter's id, while the banks are
 * derived from the codes in the letter and then looked up. Opening an amendment, bill or guarantee
 * loads another screen, in some cases after a further read. The type of the letter decides which
 * actions are offered for amendments and bills, and whether the advising or the issuing bank is
 * listed.
 */
import { observer } from "mobx-react-lite";
import { readThen } from "@/base-models/calls/read-then";
import { unlessLate } from "@/base-models/calls/unless-late";
import { dayOf, getDate } from "@/base-models/dates";
import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { useDashboard } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useCall } from "@/framework/elements/api/calls/use-call";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import type { Column } from "@/framework/elements/api/display/columns";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import { fetchBank } from "@/records/banks";
import { fetchAmendment, type ViewedLetter } from "@/records/letters-of-credit";
import { hasBill } from "@/records/trade-bills";
import type { ContractTerms } from "@/records/trade-contracts";
import type { IssuedGuarantee, TradeBill } from "@/records/trade-finance";
import { nls as instructions } from "@/resources/nls/instruction-details";
import { nls as details } from "@/resources/nls/lc-details";
import { nls as common } from "@/resources/nls/trade-finance-common";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { nls } from "@/resources/nls/view-letter-of-credit";
import { nls as acceptance } from "../../customer-acceptance/discrepancies.texts";
import { billStatus } from "../../trade-finance/contract-search";
import { fetchAmendments, fetchBillsUnder, fetchGuaranteesUnder, type ListedAmendment } from "../issued";

const { labels, leftMenu } = nls;
const { messages } = errors;

/** An amendment of an export only applies once the customer has accepted it, so their answer is shown. */
const resolutionColumn: Column<ListedAmendment> = {
  label: labels.resolution,
  key: "customerAcceptanceStatus",
  // Without a status, the customer hasn't answered yet, and the text for an unresolved amendment
  // is shown.
  value: ({ customerAcceptanceStatus: status }) => (status ? nls.resolution[status] : acceptance.labels.notresolved),
};

interface Props {
  lc: ViewedLetter;
}

/**
 * True if the letter of credit can be amended: it's an import, which the company itself has applied for, and it's authorised, active and
 * not expired.
 */
const canAmend = ({ lcType, authStatus, contractStatus, expiryDate }: ViewedLetter) =>
  lcType === "Import" && authStatus === "AUTHORIZED" && contractStatus === "ACTIVE" && dayOf(expiryDate) >= getDate("ISO_DATE");

export const AmendmentsSection = observer(({ lc }: Props) => {
  const dashboard = useDashboard();
  const found = useReading(() => fetchAmendments(lc.id));
  // This decides how a row opens, whether the resolution column appears, and whether an amendment
  // can be started from here.
  const isImport = lc.lcType === "Import";
  // The review screen takes the whole amendment as its `data`, so for an import that is fetched
  // before the screen loads. The screen for an export gets just the two ids. `useCall` returns an
  // array, of which only the function to call is needed.
  const [open] = useCall(({ id }: ListedAmendment) =>
    isImport
      ? readThen(
          () => fetchAmendment(lc.id, id, "Import"),
          (data) => dashboard.loadComponent("review-amend-lc", { mode: "VIEW", data }),
        )
      : dashboard.loadComponent("view-amend-lc-application-details", { lcId: lc.id, amendmentId: id }),
  );
  // An import that can't be amended shows a warning in place of the button, and an export shows
  // neither. A letter that expires today can still be amended, since its day is compared with
  // `>=`; one that expired yesterday can't. For an import, the last entry of the columns is false
  // instead of a column.
  return (
    <PageSection heading={leftMenu.amendments}>
      <Table<ListedAmendment>
        label={nls.amendments.amendmentTable}
        rows={found}
        empty={messages.noAmendments}
        columns={[
          {
            label: nls.amendments.amendmentNumber,
            key: "id",
            // The id is put into a text here, but the row that `open` receives still has the plain
            // id.
            value: ({ id }) => format(nls.amendments.amendmentNo, { amendmentNumber: id }),
          },
          { label: details.amendments.dateOfAmendment, key: "amendmentDate" },
          { label: details.amendments.newLcAmount, key: "newAmount" },
          { label: details.amendments.newExpiryDate, key: "newExpiryDate" },
          { label: details.amendments.narrative, key: "narrative" },
          !isImport && resolutionColumn,
        ]}
        onOpen={open}
      />
      {isImport &&
        (canAmend(lc) ? (
          <ScreenButton mt="md" to="amend-letter-of-credit" params={{ letterOfCreditDetails: lc }}>
            {nls.amendments.initiateAmendment}
          </ScreenButton>
        ) : (
          <p>{messages.amendmentWarning}</p>
        ))}
    </PageSection>
  );
});

/** Returns the initial values for the collection of a bill under this letter of credit. */
const billUnder = ({ id, partyId, branchId, counterPartyName, counterPartyAddress, issuingBankCode, amount }: ViewedLetter) => ({
  state: "DRAFT" as const,
  lcRefNo: id,
  lcCustomer: partyId,
  partyId,
  branchId,
  counterPartyName,
  counterPartyAddress,
  swiftId: issuingBankCode,
  amount: { amount: null, currency: amount.currency },
});

export const BillsSection = observer(({ lc }: Props) => {
  const found = useReading(() => fetchBillsUnder(lc.id));
  const dashboard = useDashboard();
  // Asks whether the bill is there before leaving this screen. If it isn't, the user stays on the
  // list and gets a message, instead of a view without a bill.
  const [open] = useCall(({ id }: Pick<TradeBill, "id">) =>
    readThen(
      () => hasBill(id),
      (isThere) => (isThere ? dashboard.loadComponent("view-bills", { id }) : showMessages(null, [messages.noDataFound])),
    ),
  );
  // Only an export offers to start a collection. The new bill begins as a draft with the parties
  // and the currency of the letter, but its amount is null, so the letter's amount isn't taken
  // over. For a letter over 5000, the form still starts with no amount.
  return (
    <PageSection heading={leftMenu.bills}>
      <Table<ContractTerms<TradeBill>>
        label={nls.bills.billTable}
        rows={found}
        empty={messages.noBills}
        columns={[
          { label: nls.bills.inwardBillNumber, key: "id" },
          { label: nls.bills.dateReceived, key: "receivedDate" },
          { label: nls.bills.negotiationRefNo, key: "negotiationRefNo" },
          { label: nls.bills.negotiationDate, key: "negotiationDate" },
          { label: nls.bills.billAmount, key: "amount" },
          { label: common.labels.status, key: "contractStatus", value: billStatus },
        ]}
        onOpen={open}
      />
      {lc.lcType === "Export" && (
        <ScreenButton mt="md" to="initiate-collection" params={{ collectionDetails: billUnder(lc) }}>
          {nls.bills.initiateBill}
        </ScreenButton>
      )}
    </PageSection>
  );
});

export const GuaranteesSection = observer(({ lc }: Props) => {
  const found = useReading(() => fetchGuaranteesUnder(lc.id));
  const dashboard = useDashboard();
  // Guarantees are identified by `bgId`, which the view expects as `id`. Unlike a bill, a
  // guarantee is opened without a check beforehand.
  return (
    <PageSection heading={leftMenu.guarantee}>
      <Table<ContractTerms<IssuedGuarantee>>
        label={instructions.labels.guaranteeTable}
        rows={found}
        empty={messages.noGuarantees}
        columns={[
          { label: nls.guarentee.guaranteeRefNo, key: "bgId" },
          { label: nls.guarentee.dateOfGuarantee, key: "issueDate" },
          { label: nls.guarentee.amount, key: "contractAmount" },
          { label: nls.guarentee.waybillNumber, key: "waybillNo" },
        ]}
        onOpen={({ bgId }) => dashboard.loadComponent("view-bank-guarantee", { id: bgId })}
      />
    </PageSection>
  );
});

/** Returns the banks that are involved in a letter of credit, apart from the one with which it's available. */
const banksOf = ({
  lcType,
  advisingBankCode,
  issuingBankCode,
  advisingThroughBankCode,
  confirmingBankCode,
  reimbursingBankCode,
}: ViewedLetter) =>
  [
    lcType === "Import"
      ? { role: labels.advisingBank, code: advisingBankCode }
      : { role: instructions.labels.issueBank, code: issuingBankCode },
    { role: labels.advisingThroughBank, code: advisingThroughBankCode },
    { role: labels.confirmingBank, code: confirmingBankCode },
    { role: labels.reimbursingBank, code: reimbursingBankCode },
  ].flatMap(({ role, code }) => (code ? [{ role, code }] : []));

export const BanksSection = observer(({ lc }: Props) => {
  // The banks are read at the same time, and `Promise.all` keeps the order of `banksOf`. That
  // function leaves out roles without a code: an import with only an advising and a confirming
  // bank gives two rows, in that order. If `unlessLate` yields no bank, the row keeps its role and
  // code.
  const found = useReading(() =>
    Promise.all(
      banksOf(lc).map(async ({ role, code }) => ({
        role,
        code,
        bank: await unlessLate(() => fetchBank({ network: "SWIFT" }, code)),
      })),
    ),
  );
  // The table gets its rows only once the banks have been read. Name and address stay blank for a
  // row without a bank. The rows have no `address` member, so that column relies entirely on its
  // `value` function. A letter without further banks gives an empty list and the text for it.
  return (
    <PageSection heading={leftMenu.banks}>
      <Loaded reading={found}>
        {(banks) => (
          <Table
            label={leftMenu.banks}
            rows={banks}
            empty={messages.noAdditionalBanks}
            columns={[
              { label: leftMenu.banks, key: "role" },
              { label: labels.swift, key: "code" },
              { label: labels.name, key: "bank", value: ({ bank }) => bank?.name },
              { label: details.labels.address, key: "address", value: ({ bank }) => bank && addressLines(bank.branchAddress) },
            ]}
          />
        )}
      </Loaded>
    </PageSection>
  );
});
