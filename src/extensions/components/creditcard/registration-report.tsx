/*
 * Builds a search screen from a heading, two calls and a set of columns, so that reports that
 * differ only in those share one page. The fields edit the period, which is the search page's
 * criteria, and found returns the rows with a copy of the dates they were fetched for. The
 * download button appears once there is at least one row, and it sends that copy.
 */
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { reading } from "@/base-models/calls/reading";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import type { Column } from "@/framework/elements/api/display/columns";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { type Screen, screen } from "@/framework/screen";
import type { RegisteredCard } from "@/records/credit-cards";
import type { CardPaymentPeriod } from "./registered-cards";
import { nls } from "./registrations.texts";

const { creditcard: labels } = nls;

/**
 * Both calls take the same period, so that the file can cover the same dates as the table.
 */
interface Report {
  heading: string;
  find: (period: CardPaymentPeriod) => Promise<readonly RegisteredCard[]>;
  download: (period: CardPaymentPeriod) => Promise<void>;
  columns: readonly Column<RegisteredCard>[];
}

/**
 * Is an observer itself, so the earliest end date follows the start date as it changes. While the
 * start date is empty, there is no lower bound.
 */
const PeriodFields = observer(({ period }: { period: CardPaymentPeriod }) => (
  <>
    <DateField label={labels.registrationDateFrom} {...field(period, "fromDate")} />
    <DateField label={labels.registrationDateTo} min={period.fromDate || undefined} {...field(period, "toDate")} />
  </>
));

/** Creates a report for the bank's staff that lists card registrations by date and can be downloaded. */
export const registrationReport = ({ heading, find, download, columns }: Report): Screen =>
  screen(
    () => ({
      period: observable({ fromDate: "", toDate: "" }),
      /** The rows, with the period that was searched for. The user may have changed the fields since. */
      found: reading(async (period: CardPaymentPeriod) => {
        // Copied before the call, as the fields can change period while the answer is awaited.
        const searched = { ...period };
        // Copies the rows into a new array, as those from find are readonly, and adds the dates to
        // it as a property.
        return Object.assign([...(await find(searched))], { searched });
      }),
    }),
    ({ period, found }) => (
      <>
        <SearchPage label={heading} criteria={period} results={found} columns={columns}>
          <PeriodFields period={period} />
        </SearchPage>
        {!!found.value?.length && (
          <CallButton mt="md" variant="default" onClick={() => download(found.value!.searched)}>
            {labels.download}
          </CallButton>
        )}
      </>
    ),
    { heading },
  );
