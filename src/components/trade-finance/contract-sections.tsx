/*
 * Renders three sections of a contract: its charges, its SWIFT messages and its advices. Each
 * section starts its own reading for the contract it is given. Charges pass through Loaded first,
 * because what is shown depends on which lists are empty, while messages and advices hand their
 * reading to a Table as its rows. The text of a message is fetched when its row is opened, and an
 * advice when its download is clicked.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { readThen } from "@/base-models/calls/read-then";
import { device } from "@/base-models/device";
import { totalsOf } from "@/base-models/money";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useCall } from "@/framework/elements/api/calls/use-call";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { Modal } from "@/framework/elements/api/display/modal";
import { yesOrNo } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import {
  type ContractCharges,
  type ContractPlace,
  downloadContractAdvice,
  fetchContractAdvices,
  fetchContractCharges,
  fetchSwiftMessage,
  fetchSwiftMessages,
} from "@/records/trade-contracts";
import type { ContractCharge, SwiftMessage } from "@/records/trade-finance";
import { nls as instructions } from "@/resources/nls/instruction-details";
import { nls as common } from "@/resources/nls/trade-finance-common";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { nls } from "@/resources/nls/view-letter-of-credit";
import styles from "./contract-view.module.css";

const { labels } = nls;
const { messages } = errors;
const tables = instructions.labels;

interface Props {
  contract: ContractPlace;
}

/** Shows the bank's commissions and charges for a contract. On a small screen, the user switches between the two. */
export const ChargesSection = observer(({ contract }: Props) => {
  const found = useReading(() => fetchContractCharges(contract));
  // Charges is a component of its own so that its useState can take the initial choice from the
  // answer. Inside this component the state would be set up before the lists are there, and would
  // not be set again when they arrive.
  return <Loaded reading={found}>{(asked) => <Charges {...asked} />}</Loaded>;
});

/**
 * A list that is left out counts as empty, so the length checks below need no test for undefined.
 */
const Charges = observer(({ commissions = [], charges = [] }: ContractCharges) => {
  // This order is also the order of the tables and of the radio options, and it decides which kind
  // is preselected. The id serves as radio value and React key.
  const kinds = [
    { id: "COMMISION", heading: labels.lcCommision, label: tables.commissionTable, total: labels.totalCommission, charges: commissions },
    { id: "CHARGES", heading: tables.charges, label: tables.chargesTable, total: labels.totalCharges, charges },
  ];
  const charged = kinds.filter((kind) => kind.charges.length > 0);
  // Preselects the first kind that has charges: with no commissions and two charges, charged[0] is
  // CHARGES. If both lists are empty the choice is undefined, but the next line then returns
  // before it is used. The hook has to stay above that return, since hooks must run in the same
  // order on every render.
  const [chosen, setChosen] = useState(charged[0]?.id);
  if (!charged.length) return <PageSection heading={tables.charges}>{messages.noCharges}</PageSection>;
  // Both tables are shown here, without a choice between them. An empty kind is left out
  // altogether, so a contract with commissions alone gets one table and no message about charges.
  if (!device.small) return charged.map(({ id, ...kind }) => <ChargesTable key={id} {...kind} />);
  // Searches kinds instead of charged, because the radio field offers an empty kind too.
  // ChargesTable then shows the message for it.
  const { id, ...shown } = kinds.find((kind) => kind.id === chosen)!;
  return (
    <>
      <RadioField
        label={tables.charges}
        options={kinds.map(({ id, heading }) => ({ value: id, label: heading }))}
        value={chosen}
        onChange={setChosen}
      />
      <ChargesTable key={id} {...shown} />
    </>
  );
});

interface ChargesProps {
  heading: string;
  label: string;
  total: string;
  charges: readonly ContractCharge[];
}

/**
 * The percentage and reversed columns appear if at least one charge needs them. A percentage of 0
 * counts, since the test is for null or undefined: percentages of null and 0 give the column, two
 * nulls don't. For reversed, a plain false isn't enough.
 */
const ChargesTable = ({ heading, label, total, charges }: ChargesProps) =>
  charges.length === 0 ? (
    <PageSection heading={heading}>{messages.noCharges}</PageSection>
  ) : (
    <PageSection heading={heading}>
      <Table<ContractCharge>
        label={label}
        rows={charges}
        columns={[
          { label: common.labels.description, key: "description" },
          { label: common.labels.date, key: "date" },
          { label: labels.account, key: "accountId" },
          charges.some(({ percentage }) => percentage != null) && {
            label: labels.percentage,
            key: "percentage",
            percentage: true,
          },
          { label: common.labels.amount, key: "amount" },
          charges.some(({ reversed }) => reversed) && {
            label: labels.reversed,
            key: "reversed",
            // Once one charge is reversed, the column covers all rows, so a charge without the
            // flag is treated as not reversed.
            value: ({ reversed = false }) => yesOrNo(reversed),
          },
        ]}
      />
      {/* Charges may be in several currencies, which don't add up. */}
      <Rows rows={[{ label: total, value: totalsOf(charges.map(({ amount }) => amount)) }]} />
    </PageSection>
  );

/** Lists the SWIFT messages that banks have exchanged about a contract. Each can be opened. */
export const SwiftSection = observer(({ contract }: Props) => {
  const found = useReading(() => fetchSwiftMessages(contract));
  // The opened message, or null while none is open. Closing the modal sets it back to null.
  const [read, setRead] = useState<SwiftMessage | null>(null);
  // Needs just the row's ID. The message is fetched with the contract and that ID, then stored by
  // setRead, and this is what makes the modal appear. The modal therefore never shows before its
  // text is there.
  const [open] = useCall(({ id }: Pick<SwiftMessage, "id">) => readThen(() => fetchSwiftMessage(contract, id), setRead));
  return (
    <PageSection heading={nls.leftMenu.viewSwiftMessages}>
      <Table
        label={tables.swiftTable}
        rows={found}
        empty={messages.noSwiftMessages}
        columns={[
          { label: common.labels.msgId, key: "dcnNo" },
          { label: common.labels.eventDate, key: "eventDate" },
          { label: common.labels.eventDesc, key: "eventDesc" },
        ]}
        onOpen={open}
      />
      {read && (
        <Modal title={common.labels.swift} size="lg" onClose={() => setRead(null)}>
          <Rows
            rows={[
              { label: common.labels.msgId, value: read.dcnNo },
              { label: common.labels.eventDate, value: read.eventDate },
              { label: common.labels.eventDesc, value: read.eventDesc },
            ]}
          />
          {/* biome-ignore lint/a11y/noNoninteractiveTabindex: so that a long message can be scrolled with the keyboard */}
          <pre className={styles.message} tabIndex={0}>
            {read.message}
          </pre>
        </Modal>
      )}
    </PageSection>
  );
});

/** Lists the bank's advices about events in a contract. Each can be downloaded. */
export const AdviceSection = observer(({ contract }: Props) => {
  // The reading itself goes to the Table, not its value, so this section has no branch of its own
  // for the time before the advices arrive.
  const found = useReading(() => fetchContractAdvices(contract));
  return (
    <PageSection heading={nls.leftMenu.viewAdvice}>
      <Table
        label={tables.advicesTable}
        rows={found}
        empty={messages.noAdvices}
        columns={[
          { label: common.labels.advice, key: "id" },
          { label: common.labels.eventDate, key: "eventDate" },
          { label: common.labels.eventDesc, key: "eventDesc" },
        ]}
        actions={({ id }) => [{ label: common.labels.downloadPdf, onClick: () => downloadContractAdvice(contract, id) }]}
      />
    </PageSection>
  );
});
