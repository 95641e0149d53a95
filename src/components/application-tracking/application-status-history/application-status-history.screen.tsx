/*
 * Shows the history of an application's status as a table. `fetchHistory` reads the changes and
 * replaces codes by texts before the table gets them, while `timeOf` formats the time when a cell
 * is rendered. The codes of decisions on the offer and their texts come from the offer's own
 * module, so both places use the same words.
 */
import { enumeration } from "@/base-models/calls/enumeration";
import { reading } from "@/base-models/calls/reading";
import { parseDate } from "@/base-models/dates";
import { calendarNames, format } from "@/base-models/formatters";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { type ComponentParams, screen } from "@/framework/screen";
import type { ApplicationChange, TrackedKeys } from "@/records/applications";
import { locale } from "@/resources/bundle";
import { isDecision } from "../application-offer/model";
import { nls as offer } from "../application-offer/texts";
import { fetchChanges } from "../history";
import type { Tracked } from "../tracked";
import { nls } from "./texts";

async function fetchHistory(place: TrackedKeys): Promise<readonly ApplicationChange[]> {
  const changes = await fetchChanges(place);
  // Without changes there is nothing to translate, so the names of the states aren't requested.
  if (!changes.length) return [];
  const states = new Map((await enumeration("applicationState")).map(({ code, description }) => [code, description]));
  // A state that the enumeration doesn't contain is shown as "Processing". The remark `ACCEPTED`
  // becomes "The offer has been accepted", while one that isn't a decision stays as it is.
  return changes.map(({ currentStatus, remarks, ...change }) => ({
    ...change,
    currentStatus: states.get(currentStatus) ?? nls.processing,
    remarks: isDecision(remarks) ? offer.decided[remarks] : remarks,
  }));
}

/** Formats a date in the user's language, e.g. "Thu Dec 24 2026". */
const dayInWords = (date: Date) =>
  new Intl.DateTimeFormat(locale(), { weekday: "short", month: "short", day: "2-digit", year: "numeric", numberingSystem: "latn" })
    .formatToParts(date)
    .flatMap(({ type, value }) => {
      // The names come from the app's own calendar, whose arrays are indexed like the results of
      // `Date`: December is 11 and Sunday 0.
      if (type === "month") return calendarNames("monthsShort")[date.getMonth()]!;
      if (type === "weekday") return calendarNames("weekdaysShort")[date.getDay()]!;
      // Drops the separators of the language, as the parts are joined with spaces: "Thu, Dec 24,
      // 2026" becomes "Thu Dec 24 2026".
      return type === "literal" ? [] : value;
    })
    .join(" ");

function timeOf({ statusUpdatedOn }: ApplicationChange) {
  // A change without a time leaves its cell empty.
  if (!statusUpdatedOn) return undefined;
  const date = parseDate(statusUpdatedOn);
  return <span>{format(nls.statusUpdatedOn, { date: dayInWords(date), hrs: date.getHours(), min: date.getMinutes() })}</span>;
}

/** The changes of an application's status, with their time and who made them. */
export default screen(
  ({ rootModel: tracked }: ComponentParams<object, Tracked>) => ({ history: reading(() => fetchHistory(tracked)) }),
  ({ history }) => (
    <PageSection>
      <Table
        label={nls.statusHistory}
        rows={history}
        columns={[
          { key: "currentStatus", label: nls.state },
          { key: "remarks", label: nls.remarks },
          { key: "action", label: nls.action },
          { key: "actedBy", label: nls.actedBy },
          { key: "time", label: nls.updatedOn, value: timeOf },
        ]}
      />
    </PageSection>
  ),
  { reads: "history" },
);
