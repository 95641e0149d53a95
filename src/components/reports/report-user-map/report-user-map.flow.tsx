/*
 * Shows and changes which reports one user may request. `readMapping` fetches the reports on offer
 * and keeps the chosen ones as a list of codes, which each new selection in the table replaces.
 * The request holds just the user's name and those codes. So the review fetches the user and the
 * reports again, to show names and to set the new choice against the present one.
 */
import { observer } from "mobx-react-lite";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { unlessLate } from "@/base-models/calls/unless-late";
import { format, joinTexts } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { HideSubmit } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import type { Column } from "@/framework/elements/api/display/columns";
import { differenceRows } from "@/framework/elements/api/display/differences";
import { yesNoOptions } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { textsOf } from "@/framework/elements/api/display/value";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { fetchUser, type User } from "@/records/users";
import { nls as cancelQuestions } from "@/resources/nls/cancel-questions";
import { nls as generic } from "@/resources/nls/generic";
import { nls as staff } from "@/resources/nls/staff";
import { fetchMapping, type MappedReport, oneMapping, reportName, type SentMapping, updateMapping } from "../model";
import { frequencies } from "../report-generation/report-generation.flow";
import { nls } from "../reports.texts";

const { mapping: labels } = nls;

interface Mapping {
  /**
   * The same value is called `userName` in requests, so the functions below translate between the
   * two names.
   */
  userId: string;
  /** All reports that the user could be given. `codes` are those of the chosen ones. */
  offered: MappedReport[];
  codes: string[];
}

/**
 * Also used by the list of users, which reads a mapping before it opens this form for editing. The
 * `mapped` flags give the initial codes: if U1 is mapped and U2 isn't, `codes` is `["U1"]` while
 * `offered` has both.
 */
export async function readMapping(userId: string): Promise<Mapping> {
  const reports = await fetchMapping(userId);
  return { userId, offered: reports, codes: reports.filter(({ mapped }) => mapped).map(({ code }) => code) };
}

/**
 * Gives for example `U4 Transaction Summary Report`. The table and the list of changes both use
 * it, so a report reads the same in each.
 */
const nameOf = ({ code }: MappedReport) => `${code} ${reportName(code)}`;

/** Joins a short list that must not wrap. It's the same in almost every row, and each report should take one line. */
const unbroken = (parts: readonly string[]) => joinTexts(parts, ",\u00a0");

/**
 * Frequencies are codes that need their display names, whereas formats are shown as they come. A
 * report may have no `formats`, hence the empty list.
 */
const columns: Column<MappedReport>[] = [
  { key: "code", label: labels.reportId, value: nameOf },
  { key: "frequencies", label: labels.frequency, value: (report) => unbroken(textsOf(report.frequencies, { options: frequencies })) },
  { key: "formats", label: labels.formats, value: ({ formats }) => unbroken(formats ?? []) },
  { key: "sensitiveDataCheck", label: labels.sensitive, options: yesNoOptions },
];

/**
 * Without a `user`, for example while it's still being fetched, only the user's ID has a value. A
 * party is given just for corporate users; for other roles both party values are `false`.
 */
const userRows = (userName: string, user?: User) => [
  { label: labels.userName, value: user && format(generic.common.name, user) },
  { label: labels.userId, value: userName },
  { label: labels.partyId, value: user?.userType.enterpriseRoleId === "corporateuser" && user.partyId },
  { label: labels.partyName, value: user?.userType.enterpriseRoleId === "corporateuser" && user.partyName },
];

/** The user whose reports are chosen. */
const Meant = observer(({ userId }: Pick<Mapping, "userId">) => (
  <PageSection>
    <Rows rows={userRows(userId, useReading(() => unlessFailed(() => fetchUser(userId))).value)} />
  </PageSection>
));

/** The reports that a user may request. */
export default maintenance({
  cancelQuestion: cancelQuestions.maintenance,
  cancels: true,
  headings: { VIEW: labels.header, EDIT: labels.header },
  // The parameters give a function that does the fetching, so nothing is fetched until that inner
  // function is called.
  read:
    ({ userId }: { userId: string }) =>
    () =>
      readMapping(userId),
  // Starts from a request, which names the user `userName`, and not from the screen's parameters.
  before: ({ userName }) => readMapping(userName),
  endpoint: ({ userId: userName }) => [oneMapping, { userName }],
  // A user without any chosen report is still handled as a change, and `updateMapping` sends it
  // like the others.
  isNew: () => false,
  banner: labels.banner,
  reviewHeading: generic.common.review,
  buttons: { confirm: staff.confirm },
  // Sends the complete choice instead of the differences, so a report that isn't in the list is
  // one that the user loses.
  request: ({ userId, codes }): SentMapping => ({ userName: userId, reports: codes.map((code) => ({ code })) }),
  // If the reports can't be fetched, an empty list takes their place, so the review still appears,
  // though without names of reports.
  reviewData: async ({ userName }) => ({
    user: await unlessLate(() => fetchUser(userName)),
    offered: await unlessFailed(() => fetchMapping(userName), []),
  }),
  rows: ({ userName, reports = [] }, { user, offered }) => {
    const names = (list: readonly MappedReport[]) => list.map(nameOf);
    // The new choice comes from the request's codes and the old one from the `mapped` flags. If U1
    // to U4 are mapped and the request has U2 and U4, then `before` has four names and `now` has
    // two. A requested code that isn't in `offered` appears in neither list.
    const now = offered.filter((report) => reports.some(({ code }) => code === report.code));
    const before = offered.filter(({ mapped }) => mapped);
    return [...userRows(userName, user), ...differenceRows([{ label: labels.reports, before: names(before), now: names(now) }])];
  },
  // The request has only codes, so the frequencies, formats and other columns are taken from the
  // matching reports in `offered`.
  details: ({ reports = [] }, { offered }) => (
    <PageSection heading={labels.summary}>
      <Table
        label={labels.reports}
        rows={offered.filter((report) => reports.some(({ code }) => code === report.code))}
        columns={columns}
        empty={labels.none}
      />
    </PageSection>
  ),
  /** Refuses a mapping without any report. */
  review({ reports }) {
    // `undefined` means that there's no objection. A request that lacks `reports` altogether is
    // treated like one with an empty list.
    if (reports?.length) return undefined;
    showMessages(null, [labels.select]);
    return "";
  },
  // The table works with whole reports but the mapping keeps codes, so `selected` looks the codes
  // up in `offered` and `onSelect` turns the selection back into codes. If no report is on offer,
  // there's nothing to choose, and the submit button is hidden.
  fields: (mapping) => (
    <>
      <Meant userId={mapping.userId} />
      <FormSection heading={labels.details}>
        {mapping.offered.length ? (
          <Table
            label={labels.reports}
            rows={mapping.offered}
            columns={columns}
            selected={mapping.offered.filter(({ code }) => mapping.codes.includes(code))}
            onSelect={(reports) => {
              // Replaces the whole list, because the table hands over the complete selection and
              // not just the row that changed.
              mapping.codes = reports.map(({ code }) => code);
            }}
          />
        ) : (
          <>
            {labels.none}
            <HideSubmit />
          </>
        )}
      </FormSection>
    </>
  ),
  send: updateMapping,
  confirmation: { transactionName: labels.transaction, successMessage: labels.saved },
});
