import { observable, toJS } from "mobx";
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { reading } from "@/base-models/calls/reading";
import { daysUntil } from "@/base-models/dates";
import type { DashboardContext } from "@/framework/dashboard-context";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { type Column, cellValue } from "@/framework/elements/api/display/columns";
import { Disclaimer } from "@/framework/elements/api/display/disclaimer";
import { optionsOf } from "@/framework/elements/api/display/options";
import type { TableProps } from "@/framework/elements/api/display/table";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { MoreFields } from "@/framework/elements/api/forms/more-fields";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { screen, viewModel } from "@/framework/screen";
import type { AmountCriteria } from "@/records/trade-contracts";
import type { ContractStatus } from "@/records/trade-finance";
import { nls as common } from "@/resources/nls/trade-finance-common";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { nls as letters } from "@/resources/nls/view-letter-of-credit";

const { labels } = common;

/** The statuses of a contract as options. */
export const contractStatuses = optionsOf({
  ACTIVE: labels.active,
  HOLD: labels.hold,
  REVERSED: labels.reversed,
  CLOSED: labels.closed,
  CANCELLED: labels.cancelled,
} satisfies Record<ContractStatus, string>);

/** Returns a contract's status, followed by "Expired" if its expiry date has passed. The status itself doesn't change then. */
export const contractStanding = ({ contractStatus, expiryDate }: { contractStatus: ContractStatus; expiryDate?: string | null }) => [
  contractStatus,
  !!expiryDate && daysUntil(expiryDate) < 0 && letters.drawingStatusArray.expired,
];

/**
 * Returns a bill's status as text. Banks spell the codes differently, and use more of them than are known here: these are shown as they
 * are, with a capital letter.
 */
export const billStatus = ({ contractStatus: code }: { contractStatus: string }): string =>
  contractStatuses.find(({ value }) => value === code.toUpperCase())?.label ?? code.charAt(0).toUpperCase() + code.slice(1).toLowerCase();

const wrong = (amount: number | null) => ((amount ?? 0) < 0 || String(amount ?? "").length > 15) && errors.common.invalidAmount;

/** Limits a search to contracts between two amounts, in any currency. */
export const AmountFields = observer(({ criteria }: { criteria: AmountCriteria }) => (
  <>
    <AmountInput
      label={`${labels.amount} ${labels.from}`}
      currency=""
      precision={3}
      signed
      rule={wrong}
      {...field(criteria, "fromAmount")}
    />
    <AmountInput
      label={`${labels.amount} ${labels.to}`}
      currency=""
      precision={3}
      signed
      rule={(amount) => wrong(amount) || (amount! < (criteria.fromAmount ?? 0) && errors.common.fromToAmountMsg)}
      {...field(criteria, "toAmount")}
    />
  </>
));

interface Rules<Criteria extends object, Row extends object> extends Pick<TableProps<Row>, "label" | "columns" | "details" | "order"> {
  heading: string;
  criteria: () => Criteria;
  search: (criteria: Criteria) => Promise<readonly Row[]>;
  /** Downloads the contracts that were found. */
  download: (criteria: Criteria) => Promise<void>;
  fields: (criteria: Criteria) => ReactNode;
  /** Fields that few searches need. */
  more: (criteria: Criteria) => ReactNode;
  /** The column for the company that has the contract. It's only shown if contracts of several companies are found. */
  owner: Column<Row>;
  onOpen: (row: Row, dashboard: DashboardContext) => unknown;
}

/** Creates a search for one kind of contract. All contracts are listed until the user searches. */
export const contractSearch = <Criteria extends object, Row extends object>(rules: Rules<Criteria, Row>) => {
  const { heading, criteria: begin, search, download, fields, more, owner, columns, onOpen, ...table } = rules;
  return screen(
    () =>
      viewModel({
        criteria: observable(begin(), {}, { deep: false }),
        found: reading(search),
        hasMore: false,
        /** Searches again when the user comes back: a contract may have changed. */
        opened() {
          return this.found.read(toJS(this.criteria));
        },
      }),
    (vm, dashboard) => (
      <>
        <SearchPage<Criteria, Row>
          {...table}
          columns={[...columns, new Set(vm.found.value?.map((row) => cellValue(row, owner))).size > 1 && owner]}
          criteria={vm.criteria}
          results={vm.found}
          showsAll
          empty={errors.messages.noRecordFound}
          onOpen={(row) => onOpen(row, dashboard)}
        >
          {fields(vm.criteria)}
          <MoreFields more={labels.moreOptions} less={labels.lessOptions} {...field(vm, "hasMore")}>
            {more(vm.criteria)}
          </MoreFields>
        </SearchPage>
        {!!vm.found.value?.length && (
          <CallButton variant="default" mt="md" title={labels.exportTo} onClick={() => download(toJS(vm.criteria))}>
            {labels.downloadPdf}
          </CallButton>
        )}
        <Disclaimer>{errors.diclaimers.authDisclaimer}</Disclaimer>
      </>
    ),
    { heading },
  );
};
